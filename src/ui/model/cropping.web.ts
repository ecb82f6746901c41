import { canvasToBlob } from '@/ui/model/reencodePicture.web';

type Point = { x: number; y: number };
type Size = { width: number; height: number };

export const CROP_VIEWPORT = 288;
export const CROP_MIN_ZOOM = 1;
export const CROP_MAX_ZOOM = 3;
const CROP_OUTPUT = 400;
const CROP_MIME = 'image/jpeg';
const CROP_QUALITY = 0.9;

/** The size and place of a picture in a square frame, which it always fills. `shift` counts from the centre. */
export function cropLayout({ width, height }: Size, side: number, zoom: number, shift: Point) {
  const scale = Math.max(side / width, side / height) * zoom;
  const within = (length: number, by: number) => {
    const room = (length * scale - side) / 2;
    return Math.min(room, Math.max(-room, by));
  };
  return { scale, width: width * scale, height: height * scale, x: within(width, shift.x), y: within(height, shift.y) };
}

/** Returns the visible part of the picture as a new file. */
export async function cropPicture(
  image: HTMLImageElement,
  side: number,
  { scale, x, y }: ReturnType<typeof cropLayout>,
) {
  const canvas = document.createElement('canvas');
  canvas.width = CROP_OUTPUT;
  canvas.height = CROP_OUTPUT;
  const context = canvas.getContext('2d');
  const seen = side / scale;
  const left = (image.naturalWidth - seen) / 2 - x / scale;
  const top = (image.naturalHeight - seen) / 2 - y / scale;
  if (context) {
    context.fillStyle = 'white'; // transparent areas would turn black
    context.fillRect(0, 0, CROP_OUTPUT, CROP_OUTPUT);
    context.drawImage(image, left, top, seen, seen, 0, 0, CROP_OUTPUT, CROP_OUTPUT);
  }
  return new File([await canvasToBlob(canvas, CROP_MIME, CROP_QUALITY)], 'picture.jpeg', { type: CROP_MIME });
}
