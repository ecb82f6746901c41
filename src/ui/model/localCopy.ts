import { Directory, File, Paths } from 'expo-file-system';

import { fetchFile, plainFileName } from '@/ui/model/fetchFile';

const copies = () => new Directory(Paths.cache, 'documents');

/** Downloads a document to the cache folder, where it replaces an earlier copy. Returns its path. */
export async function localCopy(path: string, name: string) {
  const content = await fetchFile(path);
  copies().create({ idempotent: true });
  const copy = new File(copies(), plainFileName(name));
  copy.write(new Uint8Array(content));
  return copy.uri;
}

/** Called at sign-out. */
export async function deleteLocalCopies() {
  if (copies().exists) copies().delete();
}
