/*
 * Keeps a shared value that glides to the latest colour, for use in animated styles.
 */
import { useEffect } from 'react';
import { ReduceMotion, useSharedValue, withTiming } from 'react-native-reanimated';

import { EASE } from '@/design/motion/ease';
import { motion } from '@/design/tokens/motion';

const GLIDE = { duration: 2 * motion.duration.slow, easing: EASE.inOut, reduceMotion: ReduceMotion.Never };

/** Fades to each new colour, also with reduced motion. */
export function useColorFade(color: string) {
  const shown = useSharedValue(color);
  // At mount this fades the starting colour to itself, so a fade is seen only once `color`
  // changes.
  useEffect(() => shown.set(withTiming(color, GLIDE)), [shown, color]);
  return shown;
}
