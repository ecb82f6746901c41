import { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';

import { useReducedMotion } from '@/design/live/useReducedMotion';
import { EASE } from '@/design/motion/ease';
import { motion } from '@/design/tokens/motion';

/** `dip` makes its view shrink a little and spring back. */
export function useDip() {
  const reduced = useReducedMotion();
  const scale = useSharedValue(1);

  const dip = () => {
    if (reduced) return;
    const sink = withTiming(motion.enter.scale, { duration: motion.duration.fast, easing: EASE.enter });
    scale.set(withSequence(sink, withSpring(1, motion.spring.bouncy)));
  };
  return { dip, style: useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] })) };
}
