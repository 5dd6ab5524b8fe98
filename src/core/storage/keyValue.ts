import AsyncStorage from '@react-native-async-storage/async-storage';
import { login_storageName, login_storageTokenName } from '../constants';
import { fromJson, toJson } from '../json';
import { secureStorage } from '../ports/secureStorage';
import { keysOfDocuments, type StorageKey } from './storedKeys';

const secretKeys: readonly StorageKey[] = [login_storageTokenName];

/**
 * Documents lie under their plain keys for the first user of this device, and beside them for each other one. So none has
 * to be moved when somebody else signs in, which a full device could not do.
 */
async function placeOf(key: StorageKey): Promise<string> {
  const first = await storage.get('firstUser');
  const user = first && (await readJson<{ loginPhone: string }>(login_storageName))?.loginPhone;
  return user === first ? key : `${key}@${user}`;
}

/** Everything else is written at once, even if the page ends. */
const at = <Result>(key: StorageKey, act: (place: string) => Promise<Result>): Promise<Result> =>
  (keysOfDocuments as readonly StorageKey[]).includes(key) ? placeOf(key).then(act) : act(key);

let left = false;

/** Nothing is written any more: the device belongs to another user, and this page ends at once. */
export function leaveStorage(): void {
  left = true;
}

/** The device's key-value storage. Secrets lie in the system's secure store behind the same names. */
export const storage = {
  get(key: StorageKey): Promise<string | null> {
    return secretKeys.includes(key)
      ? secureStorage.get(key)
      : at(key, (place) => AsyncStorage.getItem(place));
  },
  set(key: StorageKey, text: string): Promise<void> {
    if (left) return Promise.resolve();
    return secretKeys.includes(key)
      ? secureStorage.set(key, text)
      : at(key, (place) => AsyncStorage.setItem(place, text));
  },
  async remove(...keys: StorageKey[]): Promise<void> {
    if (left) return;
    await Promise.all(
      keys.map((key) =>
        secretKeys.includes(key)
          ? secureStorage.remove(key)
          : at(key, (place) => AsyncStorage.removeItem(place)),
      ),
    );
  },
};

/** The stored value, or nothing when the key is missing or its text is damaged. */
export async function readJson<T>(key: StorageKey): Promise<T | undefined> {
  try {
    const text = await storage.get(key);
    return text ? fromJson<T>(text) : undefined;
  } catch {
    return undefined;
  }
}

/** Runs a storage write that nobody waits for; a full or broken storage must not stop the screen. */
export function inBackground(work: Promise<unknown>): void {
  work.catch((error) => console.warn('storage', error));
}

/** Stores the value's JSON text; a value that says nothing (absent, null, false, 0, "") removes the key. */
export function addStorage(key: StorageKey, value: unknown): void {
  inBackground(value ? storage.set(key, toJson(value)) : storage.remove(key));
}

export function removeStorage(key: StorageKey): void {
  inBackground(storage.remove(key));
}
