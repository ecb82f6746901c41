import { useEffect, useRef } from 'react';

import { useInFront } from '@/core/place';

/** A page has opened by then; a navigation that changed nothing must not leave the buttons dead. */
const OPENS_WITHIN = 1000;

/** Lets one navigation through until its screen is in front again, so that a double tap opens one page. */
export function useOnce() {
  const inFront = useInFront();
  const last = useRef({ inFront, left: -Infinity });

  useEffect(() => {
    last.current = { inFront, left: -Infinity };
  }, [inFront]);

  return (navigate: () => void) => {
    const { inFront: stillHere, left } = last.current;
    if (!stillHere || Date.now() - left < OPENS_WITHIN) return;
    last.current.left = Date.now();
    navigate();
  };
}
