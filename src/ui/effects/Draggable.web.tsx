import type { PointerEvent as ReactPointerEvent } from 'react';

import { spacing } from '@/design/tokens/scales';
import type { DraggableProps } from '@/ui/effects/Draggable';

/** The speed of a drag is that of its last so many milliseconds. */
const LATELY = 100;

/** The library of gestures would weigh down every page of the shop, and pointer events are enough here. */
export function Draggable({ down, onTake, onDrag, onDrop, children }: DraggableProps) {
  const take = ({ nativeEvent: first }: ReactPointerEvent) => {
    const holding = new AbortController();
    const way: PointerEvent[] = [];

    const follow = (event: PointerEvent) => {
      const [x, y] = [event.clientX - first.clientX, event.clientY - first.clientY];
      if (!way.length) {
        if ((down ? y : Math.hypot(x, y)) < spacing.sm) return; // it may still be a press
        onTake?.();
      }
      way.push(event);
      onDrag(x, y);
    };
    const letGo = ({ timeStamp }: PointerEvent) => {
      holding.abort();
      const last = way.at(-1);
      if (!last) return;
      const earlier = way.find((event) => timeStamp - event.timeStamp < LATELY) ?? last;
      onDrop((1000 * (last.clientY - earlier.clientY)) / Math.max(1, timeStamp - earlier.timeStamp));
      window.addEventListener('click', swallow, true); // a mouse that lets go clicks what it has dragged
      setTimeout(() => window.removeEventListener('click', swallow, true));
    };

    window.addEventListener('pointermove', follow, holding);
    window.addEventListener('pointerup', letGo, holding);
    window.addEventListener('pointercancel', letGo, holding);
  };
  return (
    <div onPointerDown={take} style={{ touchAction: 'none', userSelect: 'none' }}>
      {children}
    </div>
  );
}

const swallow = (click: Event) => click.stopPropagation();
