import { applicationMenuStorageName } from '@/core/constants';
import { getLoginState } from '@/core/login';
import { inBackground, readJson, storage } from '@/core/storage';
import type { AppMenuEntry } from '../../rules/menuCatalogue';
import { type FavouriteStore, pruneFavourites } from '../../rules/pruneFavourites';

const read = () => readJson<FavouriteStore>(applicationMenuStorageName);
const write = (store: FavouriteStore) => storage.set(applicationMenuStorageName, JSON.stringify(store));

/** What the signed-in user chose, before anybody has looked whether he may still open it. */
export async function storedFavourites(): Promise<AppMenuEntry[]> {
  return (await read())?.[getLoginState().login.loginPhone ?? ''] ?? [];
}

/** The signed-in user's favourites without those that he may no longer open, which are forgotten. */
export async function loadFavourites(
  granted: ReadonlySet<string>,
  byRoute: boolean,
): Promise<AppMenuEntry[]> {
  const stored = await read();
  if (!stored) return [];
  const { store, kept } = pruneFavourites(stored, getLoginState().login, granted, byRoute);
  inBackground(write(store));
  return kept;
}

export async function saveFavourites(chosen: readonly AppMenuEntry[]): Promise<void> {
  const { loginPhone = '' } = getLoginState().login;
  await write({ ...(await read()), [loginPhone]: [...chosen] });
}
