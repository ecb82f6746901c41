import { useLayoutEffect, useRef } from 'react';

/** One function that always calls the latest: what takes it, such as a button in a recycled row, isn't drawn anew. */
export function useLatestHandler(handler: () => unknown) {
  const latest = useRef(handler);
  useLayoutEffect(() => {
    latest.current = handler;
  });
  return () => latest.current();
}
