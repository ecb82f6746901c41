import { useLayoutEffect, useRef } from 'react';

import { useIsFocused, useFocusCheck } from '@/core/router';

/** In milliseconds. Needed when the screen stays in front, as when a page only changes its query. */
const DOUBLE_TAP = 400;

/** Allows one navigation until the screen is in front again, so that a double tap opens one page. */
export function useNavigationGuard() {
  const inFront = useIsFocused();
  const isFocused = useFocusCheck();
  const left = useRef(-Infinity);

  // A layout effect, since the screen's own effects may navigate as soon as it is in front again.
  useLayoutEffect(() => {
    left.current = -Infinity;
  }, [inFront]);

  return (navigate: () => void) => {
    if (!isFocused() || Date.now() - left.current < DOUBLE_TAP) return;
    left.current = Date.now();
    navigate();
  };
}
