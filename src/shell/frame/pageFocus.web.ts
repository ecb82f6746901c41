import { type FocusEvent, useEffect, useLayoutEffect, useRef } from 'react';

import { useIsFocused } from '@/core/router';

const QUIETLY = { preventScroll: true };

/** Spread onto the frame of a page: restores the focus when the page comes back to the front. */
export function useRestoredFocus(inFront: boolean) {
  const last = useRef<HTMLElement>(null);

  // A layout effect, so that it runs before the effect of `useFocusOnOpen`.
  useLayoutEffect(() => {
    if (inFront && isLost()) last.current?.focus(QUIETLY);
  }, [inFront]);

  return {
    onFocus: ({ target }: FocusEvent<HTMLElement>) => {
      last.current = target;
    },
  };
}

/**
 * Spread onto a page's `main`: focuses it when the page opens, so that screen readers and keys begin there, and when the
 * focused element has disappeared.
 */
export function useFocusOnOpen() {
  const main = useRef<HTMLElement>(null);
  const inFront = useIsFocused();

  useEffect(() => {
    const page = main.current;
    if (!inFront || !page) return;
    const regain = () => {
      if (isLost() && document.hasFocus()) page.focus(QUIETLY);
    };
    const regainSoon = () => void setTimeout(regain); // by then the next element has the focus, if any
    if (isLost()) page.focus(QUIETLY);
    page.addEventListener('focusout', regainSoon);
    return () => page.removeEventListener('focusout', regainSoon);
  }, [inFront]);

  return { ref: main, tabIndex: -1 };
}

/** Whether nothing has the focus, or only a hidden element. */
function isLost() {
  const held = document.activeElement;
  if (!held || held === document.body) return true;
  // Not by `checkVisibility`, which iPhones lack before iOS 17.4.
  return !held.getClientRects().length || getComputedStyle(held).visibility === 'hidden';
}
