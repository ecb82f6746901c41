import { PICTURE_QUALITY, type PickedFile, renamed, scaledWidth } from '@/ui/model/pickedFiles';

export async function reencodePicture(file: PickedFile, format: string) {
  const picture = await createImageBitmap(file);
  const canvas = document.createElement('canvas');
  canvas.width = scaledWidth(picture);
  canvas.height = Math.round((picture.height * canvas.width) / picture.width);
  canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
  picture.close();
  const content = await canvasToBlob(canvas, `image/${format}`, PICTURE_QUALITY);
  return new File([content], renamed(file, content.type), { type: content.type });
}

/** The result has another type if the browser can't write the given one. */
export async function canvasToBlob(canvas: HTMLCanvasElement, type: string, quality: number) {
  const content = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, type, quality));
  if (!content) throw new Error('The picture could not be drawn');
  return content;
}
