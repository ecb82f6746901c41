import type { PointerEvent as ReactPointerEvent } from 'react';

import { spacing } from '@/design/tokens/scales';
import type { GripProps } from '@/ui/dialogs/Grip';

/** The speed of a pull is that of its last so many milliseconds. */
const LATELY = 100;

/** The library of gestures would weigh down every page that has a sheet, and pointer events are enough here. */
export function Grip({ onPull, onRelease, children }: GripProps) {
  const take = ({ nativeEvent: first }: ReactPointerEvent) => {
    const holding = new AbortController();
    const way: PointerEvent[] = [];

    const follow = (event: PointerEvent) => {
      const distance = event.clientY - first.clientY;
      if (!way.length && distance < spacing.sm) return; // it may still be a press
      way.push(event);
      onPull(distance);
    };
    const letGo = ({ timeStamp }: PointerEvent) => {
      holding.abort();
      const last = way.at(-1);
      if (!last) return;
      const earlier = way.find((event) => timeStamp - event.timeStamp < LATELY) ?? last;
      const speed = (1000 * (last.clientY - earlier.clientY)) / Math.max(1, timeStamp - earlier.timeStamp);
      onRelease(last.clientY - first.clientY, speed);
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
