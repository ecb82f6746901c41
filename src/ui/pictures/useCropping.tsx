import type { ReactNode } from 'react';

import type { PickedFile } from '@/ui/model/pickedFiles';

export type Cropping = {
  crop?: 'square';
  onPicked: (files: PickedFile[]) => unknown;
  onRefused: () => void;
  failure?: string | null;
};

/** A phone's own picker has cropped the picture already. */
export const useCropping = ({ onPicked }: Cropping): { field: ReactNode; hand: Cropping['onPicked'] } => ({
  field: null,
  hand: onPicked,
});
