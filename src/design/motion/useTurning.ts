import { useEffect, useEffectEvent } from 'react';

import { useLive } from '@/design/live/useLive';

/** Moves on a carousel whose `index` the caller controls. A swipe restarts the timer. */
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
