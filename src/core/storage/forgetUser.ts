import { readJson, storage } from './keyValue';
import { forgetMemories } from './ofOneUser';
import { keysOfOneSignIn, keysOfOneUser } from './storedKeys';

/** How much waits in the device's storage for its upload. */
export async function unsentRecords(): Promise<number> {
  return (await readJson<unknown[]>('waitingPhotos'))?.length ?? 0;
}

/** Empties all that belongs to the last user, on the screen, in memory and in the device's storage. */
export async function forgetUser(): Promise<void> {
  forgetMemories();
  await storage.remove(...keysOfOneSignIn, ...keysOfOneUser);
}
