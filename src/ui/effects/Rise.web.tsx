import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import { useReducedMotion } from '@/design/live/useReducedMotion';
import { motion } from '@/design/tokens/motion';

const { duration, easing, shift } = motion;

const RISING = [
  { opacity: 0, transform: `translateY(${shift.rise}px)` },
  { opacity: 1, transform: 'none' },
];

/** Runs as a browser animation, without JavaScript for each frame. */
export function Rise({ of, quick, children }: { of: string | number; quick?: boolean; children: ReactNode }) {
  const view = useRef<View>(null);
  const reduced = useReducedMotion();

  useLayoutEffect(() => {
    if (reduced) return;
    const element = view.current as unknown as HTMLElement;
    const rising = element.animate(RISING, { duration: quick ? duration.fast : 4 * duration.slow, easing });
    return () => rising.cancel();
  }, [of, quick, reduced]);

  return <View ref={view}>{children}</View>;
}
