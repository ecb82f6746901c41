import { useLayoutEffect, useRef } from 'react';

/** A function that never changes and calls the latest handler, so that a child that gets it isn't re-rendered. */
export function useLatestHandler(handler: () => unknown) {
  const latest = useRef(handler);
  useLayoutEffect(() => {
    latest.current = handler;
  });
  return () => latest.current();
}
