import { useBaton } from '@/design/motion/useBaton';
import { motion } from '@/design/tokens/motion';
import { usePictureFailure } from '@/ui/model/usePictureFailure';

/** The photo whose turn it is on a card; none if there is none, or the first didn't load. */
export function useCardPhoto(photos: readonly string[]) {
  const { failed, onError } = usePictureFailure(photos[0]);
  const shown = useBaton(photos, motion.dwell.baton, !failed);
  return { shown: failed ? undefined : shown, onError };
}
