import { useSharedValue, withSpring } from 'react-native-reanimated';

import { useReducedMotion } from '@/design/live/useReducedMotion';
import { motion } from '@/design/tokens/motion';

/** Shrinks a control under the finger: call `sink` on press-in, and `rise` on press-out. */
export function usePressScale() {
  const scale = useSharedValue(1);
  const reduced = useReducedMotion();
  const sink = () => {
    if (!reduced) scale.set(withSpring(motion.press, motion.spring.snappy));
  };
  const rise = () => scale.set(withSpring(1, motion.spring.snappy));
  return { scale, sink, rise };
}
