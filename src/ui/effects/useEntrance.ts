import { useLayoutEffect } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';

import { useReducedMotion } from '@/design/live/useReducedMotion';
import { EASE } from '@/design/motion/ease';

/** A shared value that runs from 0 to 1 on mount, and again whenever `of` changes. */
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
