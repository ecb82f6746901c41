import { useLayoutEffect, useRef } from 'react';

import { useInFront } from '@/core/place';

/** In milliseconds; only for what stays in front, such as a dialog outside of the screens or a page that changes its query. */
const DOUBLE_TAP = 400;

/** Lets one navigation through until its screen is in front again, so that a double tap opens one page. */
export function useOnce() {
  const inFront = useInFront();
  const last = useRef({ inFront, left: -Infinity });

  // Known before any effect of the screen runs, which may lead on as soon as it is in front again.
  useLayoutEffect(() => {
    last.current = { inFront, left: -Infinity };
  }, [inFront]);

  return (navigate: () => void) => {
    const { inFront: stillHere, left } = last.current;
    if (!stillHere || Date.now() - left < DOUBLE_TAP) return;
    last.current.left = Date.now();
    navigate();
  };
}
