import { mayOpen } from './mayOpen';
import type { AppMenuEntry } from './menuCatalogue';

/** The favourites of every user of this device, by the phone number he signs in with. */
export type FavouriteStore = Record<string, AppMenuEntry[]>;

interface User {
  loginPhone?: string;
  companyId?: number;
}

/** Drops the user's favourites that he may no longer open; those of others stay as they are. */
export function pruneFavourites(
  store: FavouriteStore,
  user: User,
  granted: ReadonlySet<string>,
  byRoute: boolean,
): { store: FavouriteStore; kept: AppMenuEntry[] } {
  const phone = user.loginPhone ?? '';
  const kept = (store[phone] ?? []).filter((entry) => mayOpen(entry, user, granted, { byRoute }));
  return { store: { ...store, [phone]: kept }, kept };
}
