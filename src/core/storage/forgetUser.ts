import AsyncStorage from '@react-native-async-storage/async-storage';
import { readJson, storage } from './keyValue';
import { forgetMemories } from './ofOneUser';
import { keysOfOneSignIn, keysOfOneUser, listsToUpload, type StorageKey } from './storedKeys';

const isListToUpload = (key: string): key is StorageKey =>
  listsToUpload.some((beginning) => key.startsWith(beginning));

const waitingLists = async () => (await AsyncStorage.getAllKeys()).filter(isListToUpload);

/** How much waits in the device's storage for its upload. */
export async function unsentRecords(): Promise<number> {
  const lists = await Promise.all((await waitingLists()).map((key) => readJson<unknown[]>(key)));
  return lists.reduce((count, list = []) => count + list.length, 0);
}

/** Empties all that belongs to the last user, on the screen, in memory and in the device's storage. */
export async function forgetUser(): Promise<void> {
  forgetMemories();
  await storage.remove(...keysOfOneSignIn, ...keysOfOneUser, ...(await waitingLists()));
}
