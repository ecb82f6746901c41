import type { File } from 'expo-file-system';
import { ImageManipulator, type SaveFormat } from 'expo-image-manipulator';

import { fileAt } from '@/ui/model/fileAt';
import { PICTURE_QUALITY, type PickedFile, renamed, widthToDraw } from '@/ui/model/pickedFiles';

/** The picture as it is seen, turned as its tags say and without them. */
export async function reencodePicture(file: PickedFile, format: `${SaveFormat}`) {
  const context = ImageManipulator.manipulate((file as PickedFile & File).uri);
  let picture = await context.renderAsync();
  const width = widthToDraw(picture);
  if (width < picture.width) {
    picture.release(); // a cheap phone has no room for both while the small one is written
    picture = await context.resize({ width }).renderAsync();
  }
  const saved = await picture.saveAsync({ format: format as SaveFormat, compress: PICTURE_QUALITY });
  context.release();
  picture.release();
  const type = `image/${format}`;
  return fileAt(saved.uri, renamed(file, type), type);
}
