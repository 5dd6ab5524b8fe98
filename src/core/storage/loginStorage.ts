import {
  cgrkStorageName,
  cgStorageName,
  ckStorageName,
  dbStorageName,
  login_storageName,
  login_storageTokenName,
  lxkd_cgbjdStorageName,
  lxkd_cgdStorageName,
  lxkd_cgthbjdStorageName,
  lxkd_cgthdStorageName,
  lxkd_kqpzName,
  lxkd_loginStorgeName,
  lxkd_remindTimeStorageName,
  lxkd_skipStorgeName,
  lxkd_xsbjdStorageName,
  lxkd_xsdSearchStorageName,
  lxkd_xsdStorageName,
  lxkd_xsthbjdStorageName,
  lxkd_xsthdStorageName,
  rkStorageName,
  sentMarksStorageName,
  xsbjPStorageName,
  xsckStorageName,
  xsStorageName,
} from '../constants';
import type { LoginRecord } from '../login/types';
import { inBackground, readJson, storage } from './keyValue';

/** Work that is not saved yet: it outlives a sign-out and an expired session. */
const draftsOfOneUser = [
  cgStorageName,
  cgrkStorageName,
  xsStorageName,
  xsbjPStorageName,
  xsckStorageName,
  ckStorageName,
  rkStorageName,
  dbStorageName,
  sentMarksStorageName,
];

const offlineKeysOfOneUser = [
  lxkd_kqpzName,
  lxkd_remindTimeStorageName,
  lxkd_xsdStorageName,
  lxkd_xsbjdStorageName,
  lxkd_xsthdStorageName,
  lxkd_xsthbjdStorageName,
  lxkd_cgdStorageName,
  lxkd_cgbjdStorageName,
  lxkd_cgthdStorageName,
  lxkd_cgthbjdStorageName,
  lxkd_xsdSearchStorageName,
];

const keysOfOneSignIn = [login_storageTokenName, lxkd_loginStorgeName, lxkd_skipStorgeName];

/** What must leave the device when `next` signs in after `previous`: nothing for the same phone number. */
export function signInCleanup(
  previous: Partial<LoginRecord> | undefined,
  next: Partial<LoginRecord>,
): string[] {
  if (!previous || previous.loginPhone === next.loginPhone) return [];
  return [...draftsOfOneUser, ...offlineKeysOfOneUser];
}

export async function loginAddStorage(record?: Partial<LoginRecord>): Promise<void> {
  if (!record) return;
  const stale = signInCleanup(await readJson<LoginRecord>(login_storageName), record);
  if (stale.length > 0) inBackground(storage.remove(...stale));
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
