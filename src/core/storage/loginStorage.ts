import { login_storageName, login_storageTokenName, lxkd_loginStorgeName } from '../constants';
import type { LoginRecord } from '../login/types';
import { inBackground, readJson, storage } from './keyValue';
import { keysOfOneSignIn } from './storedKeys';

export function loginAddStorage(record?: Partial<LoginRecord>): void {
  if (!record) return;
  const { token, ...rest } = record;
  const text = JSON.stringify(rest);
  inBackground(storage.set(login_storageName, text));
  inBackground(storage.set(lxkd_loginStorgeName, text));
  if (token) inBackground(storage.set(login_storageTokenName, token));
}

/** A stored login record; its token lies apart from it in the secure store. */
export async function readLoginRecord(
  key: typeof login_storageName | typeof lxkd_loginStorgeName,
): Promise<LoginRecord | undefined> {
  const record = await readJson<LoginRecord>(key);
  if (!record) return undefined;
  const token = await storage.get(login_storageTokenName).catch(() => null);
  return token ? { ...record, token } : record;
}

export function loginoutRemoveStorage(): void {
  inBackground(storage.remove(...keysOfOneSignIn));
}
