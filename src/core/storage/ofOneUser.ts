import { storage } from './keyValue';
import { keysOfOneSignIn, keysOfOneUser } from './storedKeys';

const memories: (() => void)[] = [];

/** For what a module remembers of the signed-in user in a variable: `forget` runs before the next user is shown anything. */
export function ofOneUser(forget: () => void): void {
  memories.push(forget);
}

/** Empties all that belongs to the last user, in memory and in the device's storage. */
export async function forgetUser(): Promise<void> {
  for (const forget of memories) forget();
  await storage.remove(...keysOfOneSignIn, ...keysOfOneUser);
}
