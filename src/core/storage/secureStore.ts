import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
  type SecureStoreOptions,
} from 'expo-secure-store';

/** Readable in the background once the phone was unlocked, and never carried to another one. */
const options = (): SecureStoreOptions => ({ keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY });

export const secureStore = {
  outlivesApp: true,
  get: (key: string) => getItemAsync(key, options()),
  set: (key: string, value: string) => setItemAsync(key, value, options()),
  remove: (key: string) => deleteItemAsync(key, options()),
};
