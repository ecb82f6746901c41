import { useLayoutEffect, useRef } from 'react';

import { useIsFocused, useFocusCheck } from '@/core/router';

/** In milliseconds; only for what stays in front, such as a dialog outside of the screens or a page that changes its query. */
const DOUBLE_TAP = 400;

/** Lets one navigation through until its screen is in front again, so that a double tap opens one page. */
export function useOnce() {
  const inFront = useIsFocused();
  const isFocused = useFocusCheck();
  const left = useRef(-Infinity);

  // Known before any effect of the screen runs, which may lead on as soon as it is in front again.
  useLayoutEffect(() => {
    left.current = -Infinity;
  }, [inFront]);

  return (navigate: () => void) => {
    if (!isFocused() || Date.now() - left.current < DOUBLE_TAP) return;
    left.current = Date.now();
    navigate();
  };
}
