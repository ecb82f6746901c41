import { File } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';

import { configureApi } from '@/core/server/transport';
import { nextSession } from '@/core/session/sessionNumber';
import { downloadFile } from '@/ui/model/downloadFile';
import { deleteLocalCopies } from '@/ui/model/localCopy';

import { startBackend } from '../../../test/startBackend';

jest.mock('expo-sharing');

const path = '/api/files/download?scope=private&path=lista.txt';

function startSignedIn() {
  const { db, accessToken } = startBackend({ as: 'customer' });
  configureApi({ getToken: async () => accessToken });
  return db;
}

test('the copy that is shared is always the latest', async () => {
  const db = startSignedIn();
  for (const text of ['una versión larga', 'corta']) {
    db.files.set('private/lista.txt', new Blob([text]));
    await downloadFile(path, 'lista.txt', 'text/plain');
    const [uri, options] = jest.mocked(shareAsync).mock.lastCall!;
    expect(await new File(uri).text()).toBe(text);
    expect(options).toEqual({ mimeType: 'text/plain', dialogTitle: 'lista.txt' });
  }
});

test('signing out deletes the documents, also one that is still loading', async () => {
  const db = startSignedIn();
  db.files.set('private/lista.txt', new Blob(['x']));
  await downloadFile(path, 'lista.txt');
  const shared = jest.mocked(shareAsync).mock.calls.length;
  const late = downloadFile(path, 'lista.txt');
  nextSession();
  await deleteLocalCopies();
  await expect(late).rejects.toThrow('no longer signed in');
  expect(new File(jest.mocked(shareAsync).mock.lastCall![0]).exists).toBe(false);
  expect(shareAsync).toHaveBeenCalledTimes(shared);
});

test('a missing document isn’t shared, and its status is thrown', async () => {
  startSignedIn();
  jest.mocked(shareAsync).mockClear();
  await expect(downloadFile(path, 'lista.txt')).rejects.toMatchObject({ status: 404 });
  expect(shareAsync).not.toHaveBeenCalled();
});

test.each([
  ['../../x.pdf', 'x.pdf'],
  ['acta A/B\\C.pdf', 'acta A-B-C.pdf'],
  ['recibo..\n2.pdf', 'recibo.2.pdf'],
  ['100% #1?.pdf', '100% #1?.pdf'],
  ['..', 'archivo'],
])('%j is kept as %j', async (name, plain) => {
  startSignedIn().files.set('private/lista.txt', new Blob(['x']));
  await downloadFile(path, name);
  const { parentDirectory, name: kept } = new File(jest.mocked(shareAsync).mock.lastCall![0]);
  expect([parentDirectory.uri, kept]).toEqual(['file:///mock/cache/documents', plain]);
});
