import { sha1 } from 'js-sha1';
import { settings } from '../settings';

/** The demo service checks it with this same function. */
export function signatureOf(deviceToken: string): string {
  const { signPrefix, signSalt1, signSalt2 } = settings;
  return sha1(`${signPrefix}${signSalt1}${deviceToken}${signSalt2}`);
}

/** Only this installation can sign the parameters of an address. */
export const signatureOfAddress = (deviceToken: string, name: string, params: string): string =>
  sha1.hmac(deviceToken, `${name}?${params}`);
