import { useLayoutEffect, useRef } from 'react';

import { AIMING, now } from '@/design/buttons/aim';

/** For a button that shows one thing after another: gives the one that a tap was aimed at. */
export function useAimed<T>(shown: T) {
  const place = useRef({ shown, former: shown, turnedAt: -Infinity });
  useLayoutEffect(() => {
    const { shown: former } = place.current;
    if (shown !== former) place.current = { shown, former, turnedAt: now() };
  }, [shown]);
  return () => (now() - place.current.turnedAt < AIMING ? place.current.former : place.current.shown);
}
