import type { PointerEvent as ReactPointerEvent } from 'react';

import { spacing } from '@/design/tokens/scales';
import type { DraggableProps } from '@/ui/effects/Draggable';

/** The speed is measured over the last milliseconds of a drag. */
const LATELY = 100;

/** Uses pointer events: the gesture library would make every page of the shop heavier. */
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
      window.addEventListener('click', swallow, true); // on release, a mouse also clicks the dragged element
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
