import AsyncStorage from '@react-native-async-storage/async-storage';
import { readJson, storage } from './keyValue';
import { forgetMemories } from './ofOneUser';
import { changesToRecords, keysOfOneSignIn, keysOfOneUser, type StorageKey } from './storedKeys';

/** How much waits in the device's storage for its upload. */
export async function unsentRecords(): Promise<number> {
  return (await readJson<unknown[]>('waitingPhotos'))?.length ?? 0;
}

const isChange = (key: string): key is StorageKey => changesToRecords.some((kind) => key.startsWith(kind));

/** Empties all that belongs to the last user, on the screen, in memory and in the device's storage. */
export async function forgetUser(): Promise<void> {
  forgetMemories();
  const changes = (await AsyncStorage.getAllKeys()).filter(isChange);
  await storage.remove(...keysOfOneSignIn, ...keysOfOneUser, ...changes);
}
