import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

import { useReducedMotion } from '@/design/live/useReducedMotion';
import { motion } from '@/design/tokens/motion';

/** The style for a view that rises a little while it is `lifted`. */
export function useLift(lifted: boolean) {
  const height = !useReducedMotion() && lifted ? -motion.shift.lift : 0;
  const rise = useSharedValue(0);
  useEffect(() => rise.set(withSpring(height, motion.spring.snappy)), [rise, height]);
  return useAnimatedStyle(() => ({ transform: [{ translateY: rise.get() }] }));
}
