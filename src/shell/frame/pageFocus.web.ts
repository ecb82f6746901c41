import { type FocusEvent, useEffect, useLayoutEffect, useRef } from 'react';

import { useIsFocused } from '@/core/router';

const QUIETLY = { preventScroll: true };

/** For the frame around a page that is kept: once in front again, the page has the focus where it was left. */
export function useKeptFocus(inFront: boolean) {
  const last = useRef<HTMLElement>(null);

  // Before `useOpeningFocus` looks for it.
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
 * For a page's `main`: it takes the focus when it opens, so that a screen reader tells of it and keys begin there,
 * and when the button or field that had it is gone or done with.
 */
export function useOpeningFocus() {
  const main = useRef<HTMLElement>(null);
  const inFront = useIsFocused();

  useEffect(() => {
    const page = main.current;
    if (!inFront || !page) return;
    const regain = () => {
      if (isLost() && document.hasFocus()) page.focus(QUIETLY);
    };
    const regainSoon = () => void setTimeout(regain); // by then it is known what takes it next
    if (isLost()) page.focus(QUIETLY);
    page.addEventListener('focusout', regainSoon);
    return () => page.removeEventListener('focusout', regainSoon);
  }, [inFront]);

  return { ref: main, tabIndex: -1 };
}

/** Nothing has the focus, or something that is hidden by now. */
function isLost() {
  const held = document.activeElement;
  if (!held || held === document.body) return true;
  // Not by `checkVisibility`, which iPhones lack before iOS 17.4.
  return !held.getClientRects().length || getComputedStyle(held).visibility === 'hidden';
}
