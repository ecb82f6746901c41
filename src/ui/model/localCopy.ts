import { File, Paths } from 'expo-file-system';

import { fetchFile, plainFileName } from '@/ui/model/fetchFile';

/** Keeps a document on the device, in place of an earlier copy, and says where. */
export async function localCopy(path: string, name: string) {
  const content = await fetchFile(path);
  const copy = new File(Paths.cache, plainFileName(name));
  copy.write(new Uint8Array(content));
  return copy.uri;
}
