import { useEffect, useEffectEvent } from 'react';

import { useLive } from '@/design/live/useLive';

/** Turns a carousel whose place its caller keeps; a swipe by hand starts the wait again. */
export function useTurning(
  count: number,
  index: number,
  onTurn: (index: number) => void,
  paused: boolean,
  every: number,
) {
  const live = useLive();
  const turn = useEffectEvent(() => onTurn((index + 1) % count));
  useEffect(() => {
    if (count < 2 || !live || paused) return;
    const timer = setTimeout(turn, every);
    return () => clearTimeout(timer);
  }, [count, index, live, paused, every]);
}
