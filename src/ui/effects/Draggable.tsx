import type { ReactElement } from 'react';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { spacing } from '@/design/tokens/scales';

export type DraggableProps = {
  /** Only a downward movement starts a drag. */
  down?: boolean;
  /** Called when a drag starts. All three callbacks are worklets. */
  onTake?: () => void;
  /** Gets the distance from the start, in points. */
  onDrag: (x: number, y: number) => void;
  /** Gets the downward speed, in points per second. */
  onDrop: (speed: number) => void;
  children: ReactElement;
};

/** Reports drags. A touch that has become a drag no longer presses buttons inside. */
export function Draggable({ down, onTake, onDrag, onDrop, children }: DraggableProps) {
  // In one chain, or the callbacks don't become worklets.
  const pan = Gesture.Pan()
    .onStart(() => onTake?.())
    .onUpdate(({ translationX, translationY }) => onDrag(translationX, translationY))
    .onEnd(({ velocityY }) => onDrop(velocityY));
  const drag = down ? pan.activeOffsetY(spacing.sm) : pan.minDistance(spacing.sm);
  return <GestureDetector gesture={drag}>{children}</GestureDetector>;
}
