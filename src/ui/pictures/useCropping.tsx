import type { ReactNode } from 'react';

import type { PickedFile } from '@/ui/model/pickedFiles';

export type Cropping = {
  crop?: 'square';
  onPicked: (files: PickedFile[]) => unknown;
  onRefused: () => void;
  failure?: string | null;
};

/** On a phone, the system's picker has cropped the picture already. */
export const useCropping = ({ onPicked }: Cropping): { field: ReactNode; handleFiles: Cropping['onPicked'] } => ({
  field: null,
  handleFiles: onPicked,
});
