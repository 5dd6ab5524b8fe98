import * as SecureStore from 'expo-secure-store';
import type { SecureStorage } from './secureStorage';

/** The system may start the client for its location task while the phone is locked. */
const access = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

export const secureStorage: SecureStorage = {
  get: (key) => SecureStore.getItemAsync(key),
  set: (key, text) => SecureStore.setItemAsync(key, text, access),
  remove: (key) => SecureStore.deleteItemAsync(key),
};
