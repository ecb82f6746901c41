import type * as PlainStore from '@react-native-async-storage/async-storage';
import type * as SecureStore from 'expo-secure-store';

import type * as Catalogue from '@/api/catalogue/catalogue';
import type * as Gateway from '@/api/sessionGateway';
import type * as Transport from '@/core/server/transport';
import type * as Session from '@/core/session/createSession';
import type * as Storage from '@/core/storage/storage';

import { PASSWORD, people } from '../../../backend/people';
import { startBackend } from '../../../test/startBackend';

/** Starts the app anew, on a device whose secure store holds a token. */
async function start(installed: string | null) {
  jest.resetModules();
  const { default: plain } = require('@react-native-async-storage/async-storage') as typeof PlainStore;
  const secure = require('expo-secure-store') as typeof SecureStore;
  const storage = require('@/core/storage/storage') as typeof Storage;
  if (installed) await plain.setItem(storage.STORAGE_KEYS.INSTALLED, installed);
  await secure.setItemAsync(storage.STORAGE_KEYS.ACCESS_TOKEN, 'kept');
  return { plain, secure, ...storage };
}

test('a token left by an earlier installation signs nobody in', async () => {
  const { secureStorage } = await start(null);
  expect(await Promise.all([secureStorage.get(), secureStorage.get()])).toEqual([null, null]);
  await secureStorage.set('new');
  expect(await secureStorage.get()).toBe('new');
});

test('a phone whose plain storage is full can still sign in', async () => {
  const { plain, secureStorage } = await start(null);
  jest.mocked(plain.setItem).mockRejectedValueOnce(new Error('The disk is full'));
  expect(await secureStorage.get()).toBeNull();
});

test('if the mark of the installation can’t be read, the token stays and the next call tries again', async () => {
  const { plain, secureStorage } = await start('1');
  jest.mocked(plain.getItem).mockRejectedValueOnce(new Error('The disk is busy'));
  await expect(secureStorage.get()).rejects.toThrow('busy');
  expect(await secureStorage.get()).toBe('kept');
});

test('a token that the device fails to delete isn’t used any more', async () => {
  const { secure, secureStorage } = await start('1');
  jest.mocked(secure.deleteItemAsync).mockRejectedValueOnce(new Error('The disk is full'));
  await expect(secureStorage.clear()).rejects.toThrow('full');
  expect(await secureStorage.get()).toBeNull();
});

test('with a broken secure store guests can shop, and a sign-in lasts until the app closes', async () => {
  const { secure, secureStorage, secureRefreshStorage } = await start('1');
  const failure = new Error('The key is unusable');
  jest.mocked(secure.getItemAsync).mockRejectedValue(failure);
  jest.mocked(secure.setItemAsync).mockRejectedValue(failure);
  startBackend();
  const { configureApi } = require('@/core/server/transport') as typeof Transport;
  const { readHome } = require('@/api/catalogue/catalogue') as typeof Catalogue;
  const { sessionGateway } = require('@/api/sessionGateway') as typeof Gateway;
  const { createSession } = require('@/core/session/createSession') as typeof Session;
  configureApi({ getToken: secureStorage.get });
  expect(await readHome()).toBeTruthy();

  const inputs = { access: secureStorage, refresh: secureRefreshStorage, onForget: () => {} };
  const { session } = createSession({ gateway: sessionGateway, ...inputs });
  await session.get().signInWithPassword(people.customer.email, PASSWORD);
  expect(await session.get().refreshUser()).toMatchObject({ id: people.customer.id });
});
