import { useState } from 'react';

import type { PickedFile } from '@/ui/model/pickedFiles';
import { PictureCropper } from '@/ui/pictures/PictureCropper.web';
import type { Cropping } from '@/ui/pictures/useCropping';

/** Opens a crop dialog before the picture is passed to `onPicked`. */
export function useCropping({ crop, onPicked, onRefused, failure }: Cropping) {
  const [picture, setPicture] = useState<string | null>(null);
  if (!crop) return { field: null, handleFiles: onPicked };

  const field = picture && (
    <PictureCropper
      key={picture}
      picture={picture}
      failure={failure}
      onCropped={(file) => onPicked([file])}
      onUnreadable={onRefused}
    />
  );
  return { field, handleFiles: ([file]: PickedFile[]) => file && setPicture(URL.createObjectURL(file)) };
}
