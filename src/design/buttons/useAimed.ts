import { useLayoutEffect, useRef } from 'react';

import { monotonicNow, REACTION_TIME } from '@/design/buttons/aim';

/** For a button that shows one thing after another, such as a banner: returns the one that a tap was meant for. */
export function useAimed<T>(shown: T) {
  const turn = useRef({ shown, former: shown, at: -Infinity });
  useLayoutEffect(() => {
    const { shown: former } = turn.current;
    if (shown !== former) turn.current = { shown, former, at: monotonicNow() };
  }, [shown]);
  return () => (monotonicNow() - turn.current.at < REACTION_TIME ? turn.current.former : turn.current.shown);
}
