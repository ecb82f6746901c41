import type { File } from 'expo-file-system';
import { ImageManipulator, type SaveFormat } from 'expo-image-manipulator';

import { fileAt } from '@/ui/model/fileAt';
import { PICTURE_QUALITY, type PickedFile, renamed, scaledWidth } from '@/ui/model/pickedFiles';

/**
 * Saves a picture again, without its metadata and scaled down if it is large. Its rotation is applied to the pixels.
 */
export async function reencodePicture(file: PickedFile, format: `${SaveFormat}`) {
  const context = ImageManipulator.manipulate((file as PickedFile & File).uri);
  let picture = await context.renderAsync();
  const width = scaledWidth(picture);
  if (width < picture.width) {
    picture.release(); // a cheap phone hasn't enough memory for both
    picture = await context.resize({ width }).renderAsync();
  }
  const saved = await picture.saveAsync({ format: format as SaveFormat, compress: PICTURE_QUALITY });
  context.release();
  picture.release();
  const type = `image/${format}`;
  return fileAt(saved.uri, renamed(file, type), type);
}
