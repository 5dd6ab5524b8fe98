import { deviceTokenStorageName, login_storageTokenName, numberRequestedVersion } from '../constants';
import { randomString } from '../numbers';
import { inBackground, storage } from '../storage/keyValue';
import { signatureOf } from './signature';

interface ClientHeader {
  type: string;
  token: string;
  sign: string;
}

const clientType = 'brisvane-mobile';
let clientHeader: ClientHeader | null = null;

/** Builds the installation's identity; its device token is made at the first start and kept from then on. */
export async function initClientHeader(): Promise<void> {
  const stored = await storage.get(deviceTokenStorageName).catch(() => undefined);
  const token = stored || randomString(32);
  // A storage that can't be read now may still hold the old one.
  if (!stored && stored !== undefined) {
    // An iPhone keeps the secrets of a deleted client, for whoever installs it next.
    await storage.remove(login_storageTokenName).catch(() => undefined);
    inBackground(storage.set(deviceTokenStorageName, token));
  }
  clientHeader = { type: clientType, token, sign: signatureOf(token) };
}

export function getClientHeader(): ClientHeader | null {
  return clientHeader && { ...clientHeader };
}

export function identityHeaders(): Record<string, string> {
  return {
    'brisvane-type': clientHeader?.type || clientType,
    'brisvane-token': clientHeader?.token ?? '',
    'brisvane-sign': clientHeader?.sign ?? '',
    bsv_client_version: numberRequestedVersion,
  };
}
