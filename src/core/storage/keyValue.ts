import AsyncStorage from '@react-native-async-storage/async-storage';
import { login_storageTokenName } from '../constants';
import { fromJson, toJson } from '../json';
import { secureStorage } from '../ports/secureStorage';
import type { StorageKey } from './storedKeys';

const secretKeys: readonly StorageKey[] = [login_storageTokenName];

let left = false;

/** Nothing is written any more: the device belongs to another user, and this page ends at once. */
export function leaveStorage(): void {
  left = true;
}

/** The device's key-value storage. Secrets lie in the system's secure store behind the same names. */
export const storage = {
  get(key: StorageKey): Promise<string | null> {
    return secretKeys.includes(key) ? secureStorage.get(key) : AsyncStorage.getItem(key);
  },
  set(key: StorageKey, text: string): Promise<void> {
    if (left) return Promise.resolve();
    return secretKeys.includes(key) ? secureStorage.set(key, text) : AsyncStorage.setItem(key, text);
  },
  async remove(...keys: StorageKey[]): Promise<void> {
    if (left) return;
    const secrets = keys.filter((key) => secretKeys.includes(key));
    const plain = keys.filter((key) => !secretKeys.includes(key));
    await Promise.all([
      ...secrets.map((key) => secureStorage.remove(key)),
      ...(plain.length > 0 ? [AsyncStorage.multiRemove(plain)] : []),
    ]);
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
