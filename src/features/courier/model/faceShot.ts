import { File } from 'expo-file-system';
import { PixelRatio } from 'react-native';
import type { CameraRef } from 'react-native-vision-camera';

import type { PreviewBox } from '@/features/courier/rules/liveness';
import { fileAt } from '@/ui/model/fileAt';
import type { PickedFile } from '@/ui/model/pickedFiles';

const QUALITY = 90;

/** Takes the photo: crops the preview to the oval, undoes its mirroring, and saves it to a temporary file. */
export async function shootFace(camera: Pick<CameraRef, 'takeSnapshot'>, { x, y, width, height }: PreviewBox) {
  const view = await camera.takeSnapshot();
  const ratio = PixelRatio.get();
  const face = await view.cropAsync(
    Math.max(0, x * ratio),
    Math.max(0, y * ratio),
    Math.min(view.width, (x + width) * ratio),
    Math.min(view.height, (y + height) * ratio),
  );
  const path = await (await face.mirrorHorizontallyAsync()).saveToTemporaryFileAsync('jpg', QUALITY);
  return fileAt(`file://${path}`, 'face.jpg');
}

export function discardShot(photo: PickedFile) {
  const saved = 'uri' in photo && new File(String(photo.uri));
  if (saved && saved.exists) saved.delete();
}
