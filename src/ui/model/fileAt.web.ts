import type { PickedFile } from '@/ui/model/pickedFiles';

export async function fileAt(path: string, name: string, type = 'image/jpeg'): Promise<PickedFile> {
  const content = await fetch(path);
  return new File([await content.blob()], name, { type });
}
