import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
  type SecureStoreOptions,
} from 'expo-secure-store';

/** Readable in the background after the phone's first unlock, and not part of a backup to another phone. */
const options = (): SecureStoreOptions => ({ keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY });

export const secureStore = {
  outlivesApp: true,
  get: (key: string) => getItemAsync(key, options()),
  set: (key: string, value: string) => setItemAsync(key, value, options()),
  remove: (key: string) => deleteItemAsync(key, options()),
};
