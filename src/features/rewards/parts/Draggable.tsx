import type { ReactElement } from 'react';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { spacing } from '@/design/tokens/scales';

export type DraggableProps = {
  /** All three are worklets; the distances count from where it was taken. */
  onTake: () => void;
  onDrag: (x: number, y: number) => void;
  onDrop: () => void;
  children: ReactElement;
};

/** Once a touch has become a drag, it presses nothing inside any more. */
export function Draggable({ onTake, onDrag, onDrop, children }: DraggableProps) {
  const drag = Gesture.Pan()
    .minDistance(spacing.sm)
    .onStart(() => onTake())
    .onUpdate(({ translationX, translationY }) => onDrag(translationX, translationY))
    .onEnd(() => onDrop());
  return <GestureDetector gesture={drag}>{children}</GestureDetector>;
}
