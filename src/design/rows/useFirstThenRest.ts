import { useDeferredValue } from 'react';

const NONE: never[] = [];

/** The first `n` items at once, and all of them when there is time to draw them. */
export function useFirstThenRest<T>(items: readonly T[], n: number): readonly T[] {
  const list: readonly T[] = items.length ? items : NONE;
  const drawn = useDeferredValue(list, list.slice(0, n));
  if (drawn === list || drawn.length >= n) return drawn;
  return list.slice(0, n);
}
