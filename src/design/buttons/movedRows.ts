import { createContext, type RefObject, use, useLayoutEffect, useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** In milliseconds: a tap so soon after rows have moved was aimed at what lay there before. */
export const AIMING = 600;

type Rows = { keys: readonly string[]; movedAt: number };

const RowsContext = createContext<RefObject<Rows> | null>(null);

/** Around rows that change places while they are on view, with what `useMovingRows` gives. */
export const MovingRows = RowsContext.Provider;

/** Follows the rows' places by their keys. */
export function useMovingRows(keys: readonly string[]) {
  const rows = useRef<Rows>({ keys, movedAt: -Infinity });
  useLayoutEffect(() => {
    const { keys: former, movedAt } = rows.current;
    const moved = former.some((key, index) => keys[index] !== key && keys.includes(key));
    rows.current = { keys, movedAt: moved ? Date.now() : movedAt };
  }, [keys]);
  return rows;
}

/** Tells whether a tap meant another row, whose place this one has just taken. */
export function useMissedRow() {
  const rows = use(RowsContext);
  return (event?: GestureResponderEvent) =>
    Boolean(event?.nativeEvent?.pageX) && // a key or a screen reader means what it presses
    rows !== null &&
    Date.now() - rows.current.movedAt < AIMING;
}
