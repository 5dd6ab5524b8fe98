import AsyncStorage from '@react-native-async-storage/async-storage';
import { login_storageName } from '../constants';
import type { LoginRecord } from '../login/types';
import { addStorage, inBackground, readJson, storage } from './keyValue';
import { forgetMemories } from './ofOneUser';
import {
  changesToRecords,
  keysOfDocuments,
  keysOfOneSignIn,
  keysOfOneUser,
  type StorageKey,
} from './storedKeys';

/** How much waits in the device's storage for its upload. */
export async function unsentRecords(): Promise<number> {
  return (await readJson<unknown[]>('waitingPhotos'))?.length ?? 0;
}

const isChange = (key: string): key is StorageKey => changesToRecords.some((kind) => key.startsWith(kind));

type Documents = [key: StorageKey, text: string][];

/** Puts away what the last user was writing, and back what the next one was before others came. */
async function changeDocuments(last: string | undefined, next: string): Promise<void> {
  const aside = (await readJson<Record<string, Documents>>('documentsSetAside')) ?? {};
  const texts = await Promise.all(keysOfDocuments.map(async (key) => [key, await storage.get(key)] as const));
  const { [next]: his = [], ...others } = aside;
  const left = texts.flatMap(([key, text]): Documents => (text ? [[key, text]] : []));
  if (last && left.length > 0) others[last] = left;
  await storage.remove(...keysOfDocuments);
  addStorage('documentsSetAside', Object.keys(others).length > 0 && others);
  for (const [key, text] of his) inBackground(storage.set(key, text));
}

/**
 * Empties all that belongs to the last user, on the screen, in memory and in the device's storage, which is the next one's
 * from then on, even if the client ends before he is signed in.
 */
export async function forgetUser(next: string): Promise<void> {
  forgetMemories();
  const last = await readJson<LoginRecord>(login_storageName);
  const changes = (await AsyncStorage.getAllKeys()).filter(isChange);
  await storage.remove(...keysOfOneSignIn, ...keysOfOneUser, ...changes);
  await changeDocuments(last?.loginPhone, next);
  addStorage(login_storageName, { loginPhone: next });
}
