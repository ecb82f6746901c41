import { useEffect, useEffectEvent, useRef } from 'react';

import { useInFront } from '@/core/place';

/** A screen's next step for the helper, who may be tapped on another tab: a screen leads on only from the front. */
export function useProceed(step: () => void, comeForward: () => void) {
  const inFront = useInFront();
  const owed = useRef(false);
  const take = useEffectEvent(step);

  useEffect(() => {
    if (!inFront || !owed.current) return;
    owed.current = false;
    take();
  }, [inFront]);

  return () => {
    owed.current = !inFront;
    if (inFront) step();
    else comeForward();
  };
}
