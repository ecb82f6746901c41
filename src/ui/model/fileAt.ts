import { File } from 'expo-file-system';

import type { PickedFile } from '@/ui/model/pickedFiles';

/** A file on the device, ready to be uploaded under a name and type of its own. */
export const fileAt = async (path: string, name: string, type = 'image/jpeg'): Promise<PickedFile> =>
  Object.defineProperties(new File(path), { name: { value: name }, type: { value: type } });
