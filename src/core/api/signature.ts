import { sha1 } from 'js-sha1';

/** Shared with the service; see the settings table in the README. */
const prefix = process.env.EXPO_PUBLIC_SIGN_PREFIX || 'phoneside';
const firstSalt = process.env.EXPO_PUBLIC_SIGN_SALT_1 || 'demo1';
const secondSalt = process.env.EXPO_PUBLIC_SIGN_SALT_2 || 'dem2';

/** The demo service checks it with this same function, so it imports nothing that needs a phone or a browser. */
export function signatureOf(deviceToken: string): string {
  return sha1(`${prefix}${firstSalt}${deviceToken}${secondSalt}`);
}
