import AsyncStorage from '@react-native-async-storage/async-storage';

export interface SecureStorage {
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}

/** A browser has no store of its own for secrets; the page's origin guards what lies here. */
export const secureStorage: SecureStorage = {
  get: (key) => AsyncStorage.getItem(key),
  set: (key, text) => AsyncStorage.setItem(key, text),
  remove: (key) => AsyncStorage.removeItem(key),
};
