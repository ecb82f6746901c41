import { useEffect, useEffectEvent, useRef } from 'react';

import { useIsFocused } from '@/core/router';

/** A screen's next step for the helper, who may be tapped on another tab: it is taken once the screen is in front. */
export function useProceed(step: () => void) {
  const inFront = useIsFocused();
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
  };
}
