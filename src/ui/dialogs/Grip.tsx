import type { ReactElement } from 'react';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { spacing } from '@/design/tokens/scales';

export type GripProps = {
  /** Both are worklets; downwards counts, in layout units and those a second. */
  onPull: (distance: number) => void;
  onRelease: (distance: number, speed: number) => void;
  children: ReactElement;
};

/** What a sheet is pulled down by. */
export function Grip({ onPull, onRelease, children }: GripProps) {
  const pull = Gesture.Pan()
    .activeOffsetY(spacing.sm)
    .onUpdate(({ translationY }) => onPull(translationY))
    .onEnd(({ translationY, velocityY }) => onRelease(translationY, velocityY));
  return <GestureDetector gesture={pull}>{children}</GestureDetector>;
}
