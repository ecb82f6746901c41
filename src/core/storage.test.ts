/*
 * Checks when a stored token may be used: after a new installation, when the installation mark
 * can't be read, and when deletion fails. Each test calls `start` for freshly loaded modules over
 * a prepared device.
 */
import type * as PlainStore from '@react-native-async-storage/async-storage';
import type * as SecureStore from 'expo-secure-store';

import type * as Storage from '@/core/storage';

/** Starts the app anew, on a device whose secure store holds a token. */
async function start(installed: string | null) {
  // The modules are required only after this, so that the test and the storage code share the same
  // new instances.
  jest.resetModules();
  const { default: plain } = require('@react-native-async-storage/async-storage') as typeof PlainStore;
  const secure = require('expo-secure-store') as typeof SecureStore;
  const { secureStorage, STORAGE_KEYS } = require('@/core/storage') as typeof Storage;
  if (installed) await plain.setItem(STORAGE_KEYS.INSTALLED, installed);
  await secure.setItemAsync(STORAGE_KEYS.ACCESS_TOKEN, 'kept');
  return { plain, secure, secureStorage };
}

test('a token left by an earlier installation signs nobody in', async () => {
  const { secureStorage } = await start(null);
  // Two reads at once: neither may get the old token while the mark is still being checked.
  expect(await Promise.all([secureStorage.get(), secureStorage.get()])).toEqual([null, null]);
  await secureStorage.set('new');
  expect(await secureStorage.get()).toBe('new');
});

test('an unreadable mark of the installation costs no token, and is read again', async () => {
  const { plain, secureStorage } = await start('1');
  jest.mocked(plain.getItem).mockRejectedValueOnce(new Error('The disk is busy'));
  // Rejects instead of giving null, which `createSession` would take for having no tokens.
  await expect(secureStorage.get()).rejects.toThrow('busy');
  expect(await secureStorage.get()).toBe('kept');
});

test('a token that the device fails to delete is used no more', async () => {
  const { secure, secureStorage } = await start('1');
  jest.mocked(secure.deleteItemAsync).mockRejectedValueOnce(new Error('The disk is full'));
  await expect(secureStorage.clear()).rejects.toThrow('full');
  // The deletion failed, yet the slot must no longer give out 'kept'.
  expect(await secureStorage.get()).toBeNull();
});
