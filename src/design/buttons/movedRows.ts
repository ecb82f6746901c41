import { createContext, type RefObject, use, useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** In milliseconds: a tap so soon after rows have moved was aimed at what lay there before. */
export const AIMING = 600;

type Rows = { keys: readonly string[]; movedAt: number };

const RowsContext = createContext<RefObject<Rows> | null>(null);

/** Around rows that change places while they are on view, with what `useMovingRows` gives. */
export const MovingRows = RowsContext.Provider;

/** Follows the rows' places by their keys. */
export const useMovingRows = (keys: readonly string[]) =>
  useFollowed(keys, (key, successor) => successor !== key && keys.includes(key));

/** The same for actions in one bar, by what they do: also one that is gone leaves its place to another. */
export const useTurningActions = (labels: readonly string[]) =>
  useFollowed(labels, (label, successor = '') => label !== '' && successor !== '' && successor !== label);

function useFollowed(keys: readonly string[], movedOn: (key: string, successor: string | undefined) => boolean) {
  const rows = useRef<Rows>({ keys, movedAt: -Infinity });
  const follow = useEffectEvent(() => {
    const { keys: former, movedAt } = rows.current;
    const moved = former.some((key, index) => movedOn(key, keys[index]));
    rows.current = { keys, movedAt: moved ? Date.now() : movedAt };
  });
  useLayoutEffect(() => follow(), [keys]);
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
