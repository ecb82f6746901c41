import { File } from 'expo-file-system';

import type { PickedFile } from '@/ui/model/pickedFiles';

/** A local file for an upload, with the given name and type. */
export const fileAt = async (path: string, name: string, type = 'image/jpeg'): Promise<PickedFile> =>
  Object.defineProperties(new File(path), { name: { value: name }, type: { value: type } });
