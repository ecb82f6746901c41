import { useBaton } from '@/design/motion/useBaton';
import { motion } from '@/design/tokens/motion';
import { usePictureFailure } from '@/ui/model/usePictureFailure';

/** Cards show their photos in turns: the current one, or none if the first fails to load. */
export function useCardPhoto(photos: readonly string[]) {
  const { failed, onError } = usePictureFailure(photos[0]);
  const shown = useBaton(photos, motion.dwell.baton, !failed);
  return { shown: failed ? undefined : shown, onError };
}
