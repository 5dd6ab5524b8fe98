import AsyncStorage from '@react-native-async-storage/async-storage';
import { readJson, storage } from './keyValue';
import { keysOfOneSignIn, keysOfOneUser, listsToUpload, type StorageKey } from './storedKeys';

const memories: (() => void)[] = [];

/** For what a module remembers of the signed-in user in a variable: `forget` runs before the next user is shown anything. */
export function ofOneUser(forget: () => void): void {
  memories.push(forget);
}

const isListToUpload = (key: string): key is StorageKey =>
  listsToUpload.some((beginning) => key.startsWith(beginning));

const waitingLists = async () => (await AsyncStorage.getAllKeys()).filter(isListToUpload);

/** How much waits in the device's storage for its upload. */
export async function unsentRecords(): Promise<number> {
  const lists = await Promise.all((await waitingLists()).map((key) => readJson<unknown[]>(key)));
  return lists.reduce((count, list = []) => count + list.length, 0);
}

/** Empties all that belongs to the last user, in memory and in the device's storage. */
export async function forgetUser(): Promise<void> {
  for (const forget of memories) forget();
  await storage.remove(...keysOfOneSignIn, ...keysOfOneUser, ...(await waitingLists()));
}
