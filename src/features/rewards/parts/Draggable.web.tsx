import type { PointerEvent as ReactPointerEvent } from 'react';

import { spacing } from '@/design/tokens/scales';
import type { DraggableProps } from '@/features/rewards/parts/Draggable';

/** The library of gestures would weigh down every page of the shop, and pointer events are enough here. */
export function Draggable({ onTake, onDrag, onDrop, children }: DraggableProps) {
  const take = ({ nativeEvent: first }: ReactPointerEvent) => {
    const holding = new AbortController();
    let dragged = false;

    const follow = ({ clientX, clientY }: PointerEvent) => {
      const [x, y] = [clientX - first.clientX, clientY - first.clientY];
      if (!dragged && Math.hypot(x, y) < spacing.sm) return; // it may still be a press
      if (!dragged) onTake();
      dragged = true;
      onDrag(x, y);
    };
    const letGo = () => {
      holding.abort();
      if (!dragged) return;
      onDrop();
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
