import { useEffect, useRef } from 'react';

import { useInFront } from '@/core/place';

/** A page has opened by then; a navigation that changed nothing must not leave the buttons dead. */
const OPENS_WITHIN = 1000;

/** Lets one navigation through until its screen is in front again, so that a double tap opens one page. */
export function useOnce() {
  const inFront = useInFront();
  const left = useRef(-Infinity);

  useEffect(() => {
    if (inFront) left.current = -Infinity;
  }, [inFront]);

  return (navigate: () => void) => {
    if (!inFront || Date.now() - left.current < OPENS_WITHIN) return;
    left.current = Date.now();
    navigate();
  };
}
