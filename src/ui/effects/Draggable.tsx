import type { ReactElement } from 'react';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { spacing } from '@/design/tokens/scales';

export type DraggableProps = {
  /** Only a way down begins a drag. */
  down?: boolean;
  /** This and the next two are worklets. */
  onTake?: () => void;
  /** Both distances count from where it was taken. */
  onDrag: (x: number, y: number) => void;
  /** Gets the speed downwards, in points a second. */
  onDrop: (speed: number) => void;
  children: ReactElement;
};

/** Once a touch has become a drag, it presses nothing inside any more. */
export function Draggable({ down, onTake, onDrag, onDrop, children }: DraggableProps) {
  // In one chain, or what it is told isn't made into worklets.
  const pan = Gesture.Pan()
    .onStart(() => onTake?.())
    .onUpdate(({ translationX, translationY }) => onDrag(translationX, translationY))
    .onEnd(({ velocityY }) => onDrop(velocityY));
  const drag = down ? pan.activeOffsetY(spacing.sm) : pan.minDistance(spacing.sm);
  return <GestureDetector gesture={drag}>{children}</GestureDetector>;
}
