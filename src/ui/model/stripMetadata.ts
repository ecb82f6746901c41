import type { PickedFile } from '@/ui/model/pickedFiles';
import { reencodePicture } from '@/ui/model/reencodePicture';

/** What pictures are saved as; what isn't named here, such as an animation, can't be drawn anew and goes as it is. */
const FORMATS: Record<string, 'jpeg' | 'png' | 'webp'> = {
  'image/jpeg': 'jpeg',
  'image/jpg': 'jpeg',
  'image/heic': 'jpeg',
  'image/heif': 'jpeg',
  'image/png': 'png',
  'image/webp': 'webp',
};

/** Files without their pictures' tags, which tell where somebody lives. One after the other: each fills a cheap phone's memory. */
export async function stripMetadata(files: PickedFile[]) {
  const clean: PickedFile[] = [];
  for (const file of files) {
    const format = FORMATS[file.type.toLowerCase()];
    clean.push(format ? await reencodePicture(file, format).catch(() => file) : file);
  }
  return clean;
}
