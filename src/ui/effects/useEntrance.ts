import { useLayoutEffect } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';

import { useReducedMotion } from '@/design/live/useReducedMotion';
import { EASE } from '@/design/motion/ease';

/** Runs from 0 to 1 at first, and again for each new content, which `of` names. */
export function useEntrance(of: unknown, duration: number) {
  const reduced = useReducedMotion();
  const entrance = useSharedValue(reduced ? 1 : 0);

  useLayoutEffect(() => {
    if (reduced) return;
    entrance.set(0);
    entrance.set(withTiming(1, { duration, easing: EASE.enter }));
  }, [of, duration, reduced, entrance]);

  return entrance;
}
