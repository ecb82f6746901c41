import { useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { ScrollView } from 'react-native';

import type { RailProps } from '@/features/cards/parts/Rail';

/** In milliseconds: without a scroll event for so long, the scrolling has ended. */
const SILENCE = 150;

/** In a browser, `ScrollView` doesn't snap and reports no drags, so the element's own styles and events are used. */
export function Rail({ ref, stride, paged, onDragStart, onDragEnd, onRest, ...rest }: RailProps) {
  const view = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => view.current!, []);

  // After each render, since the children may have changed.
  useLayoutEffect(() => {
    if (stride) snap(view.current!.getScrollableNode(), paged);
  });

  const start = useEffectEvent(() => onDragStart?.());
  const end = useEffectEvent(() => onDragEnd?.());
  const settle = useEffectEvent((offset: number) => onRest?.(offset));
  useEffect(
    () =>
      watchDrags(view.current!.getScrollableNode(), {
        start: () => start(),
        end: () => end(),
        settle: (offset) => settle(offset),
      }),
    [],
  );

  return <ScrollView {...rest} ref={view} horizontal showsHorizontalScrollIndicator={false} scrollEventThrottle={16} />;
}

function snap(rail: HTMLElement, paged = false) {
  const row = rail.firstElementChild!;
  rail.style.scrollSnapType = 'x mandatory';
  rail.style.scrollPaddingLeft = getComputedStyle(row).paddingLeft;
  for (const child of Array.from(row.children) as HTMLElement[]) {
    child.style.scrollSnapAlign = 'start';
    child.style.scrollSnapStop = paged ? 'always' : 'normal';
  }
}

type Watcher = { start: () => void; end: () => void; settle: (offset: number) => void };

function watchDrags(rail: HTMLElement, { start, end, settle }: Watcher) {
  let by: 'hand' | 'wheel' | null = null;
  let silence: ReturnType<typeof setTimeout> | undefined;

  const take = (what: typeof by) => {
    if (!by) start();
    by = what;
  };
  const wait = () => {
    clearTimeout(silence);
    silence = setTimeout(() => {
      if (by === 'hand') return;
      if (by === 'wheel') end();
      by = null;
      settle(rail.scrollLeft);
    }, SILENCE);
  };
  const letGo = () => {
    if (by !== 'hand') return;
    by = null;
    end();
    wait();
  };
  const turn = ({ deltaX, deltaY, shiftKey }: WheelEvent) => {
    if (!shiftKey && Math.abs(deltaX) <= Math.abs(deltaY)) return; // it scrolls the page
    take('wheel');
    wait();
  };

  const watching = new AbortController();
  const options = { passive: true, capture: true, signal: watching.signal };
  rail.addEventListener('pointerdown', () => take('hand'), options);
  rail.addEventListener('wheel', turn, options);
  rail.addEventListener('scroll', wait, options);
  // The browser cancels a finger's pointer events once it scrolls; only the touch events tell when it is lifted.
  for (const type of ['pointerup', 'touchend', 'touchcancel', 'dragend']) window.addEventListener(type, letGo, options);
  return () => {
    watching.abort();
    clearTimeout(silence);
  };
}
