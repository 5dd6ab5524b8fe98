import AsyncStorage from '@react-native-async-storage/async-storage';
import { storage } from './keyValue';
import { familiesOfOneUser, keysOfOneSignIn, keysOfOneUser, type StorageKey } from './storedKeys';

const memories: (() => void)[] = [];

/** For what a module remembers of the signed-in user in a variable: `forget` runs before the next user is shown anything. */
export function ofOneUser(forget: () => void): void {
  memories.push(forget);
}

const isOfOneUser = (key: string): key is StorageKey =>
  familiesOfOneUser.some((family) => key.startsWith(family));

/** Empties all that belongs to the last user, in memory and in the device's storage. */
export async function forgetUser(): Promise<void> {
  for (const forget of memories) forget();
  const ofRecords = (await AsyncStorage.getAllKeys()).filter(isOfOneUser);
  await storage.remove(...keysOfOneSignIn, ...keysOfOneUser, ...ofRecords);
}
