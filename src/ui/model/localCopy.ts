import { Directory, File, Paths } from 'expo-file-system';

import { fetchFile, plainFileName } from '@/ui/model/fetchFile';

const copies = () => new Directory(Paths.cache, 'documents');

/** Keeps a document on the device, in place of an earlier copy, and says where. */
export async function localCopy(path: string, name: string) {
  const content = await fetchFile(path);
  copies().create({ idempotent: true });
  const copy = new File(copies(), plainFileName(name));
  copy.write(new Uint8Array(content));
  return copy.uri;
}

/** For when their account leaves. */
export async function deleteLocalCopies() {
  if (copies().exists) copies().delete();
}
