import AsyncStorage from '@react-native-async-storage/async-storage';
import { login_storageName } from '../constants';
import { toJson } from '../json';
import type { LoginRecord } from '../login/types';
import { readJson, storage } from './keyValue';
import { forgetMemories } from './ofOneUser';
import { changesToRecords, keysOfOneSignIn, keysOfOneUser, type StorageKey } from './storedKeys';

/** How much waits in the device's storage for its upload. */
export async function unsentRecords(): Promise<number> {
  return (await readJson<unknown[]>('waitingPhotos'))?.length ?? 0;
}

const isChange = (key: string): key is StorageKey => changesToRecords.some((kind) => key.startsWith(kind));

/**
 * Empties all that belongs to the last user, on the screen, in memory and in the device's storage, which is the next one's
 * from then on, even if the client ends before he is signed in.
 */
export async function forgetUser(next: string): Promise<void> {
  forgetMemories();
  const changes = (await AsyncStorage.getAllKeys()).filter(isChange);
  // Makes room for what is written below.
  await storage.remove(...keysOfOneSignIn, ...keysOfOneUser, ...changes);
  const last = await readJson<LoginRecord>(login_storageName);
  if (last && !(await storage.get('firstUser'))) await storage.set('firstUser', last.loginPhone);
  await storage.set(login_storageName, toJson({ loginPhone: next }));
}
