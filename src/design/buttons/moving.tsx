import { createContext, type ReactNode, type RefObject, use, useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

import { useRowKey } from '@/design/rows/useRowKey';

/** In milliseconds: a tap isn't meant for what came to lie under the finger so soon before. */
export const AIMING = 600;
/** The same for whoever expects the change: a typed search moves its rows, and "back" shows another "back". */
export const AIMING_READY = 250;
/** How soon rows answer to what was typed. */
const ANSWERED = 2000;

let typedAt = -Infinity;

/** Unlike the time of day, it never jumps. */
export const now = () => performance.now();

export const noteTyping = () => {
  typedAt = now();
};

/** Until when a tap may still be aimed at what lay there before something that moves now. */
const aimedUntil = () => now() + (now() - typedAt < ANSWERED ? AIMING_READY : AIMING);

const RowsContext = createContext(() => -Infinity);

/** Around rows that change places while they are on view, with what `useMovingRows` gives. */
export const MovingRows = RowsContext.Provider;

/** Follows the rows' places by their keys. */
export const useMovingRows = (keys: readonly string[]) =>
  useFollowed(keys, (key, successor) => successor !== key && keys.includes(key));

/** The same for actions in one bar, by what they do: also one that is gone leaves its place to another. */
export const useTurningActions = (labels: readonly string[]) =>
  useFollowed(labels, (label, successor = '') => label !== '' && successor !== '' && successor !== label);

function useFollowed(keys: readonly string[], movedOn: (key: string, successor: string | undefined) => boolean) {
  const around = use(RowsContext);
  const rows = useRef({ keys, until: -Infinity });
  const follow = useEffectEvent(() => {
    const { keys: former, until } = rows.current;
    const moved = former.some((key, index) => movedOn(key, keys[index]));
    rows.current = { keys, until: moved ? aimedUntil() : until };
  });
  useLayoutEffect(() => follow(), [keys]);
  return () => Math.max(rows.current.until, around());
}

type Push = { edge: number; left: number; right: number; at: number; until: number };

const GroundContext = createContext<RefObject<Push[]> | null>(null);

/** Around what moves together, as the content of a page does. */
export function Ground({ children }: { children: ReactNode }) {
  return <GroundContext value={useRef<Push[]>([])}>{children}</GroundContext>;
}

/** For a block that moves all below it when it comes, goes or grows; `size` tells when to look. */
export function usePush(block: RefObject<View | null>, size?: unknown) {
  const ground = use(GroundContext);
  const placedByList = useRowKey() !== '';
  const former = useRef(0);
  const look = useEffectEvent((leaving: boolean) => {
    const place = placedByList ? null : block.current?.getBoundingClientRect?.();
    if (!place || !ground || (!leaving && place.height === former.current)) return;
    former.current = place.height;
    notePush(ground, place, leaving ? place.top : place.bottom);
  });
  useLayoutEffect(() => look(false), [size]);
  useLayoutEffect(() => () => look(true), []);
}

function notePush(ground: RefObject<Push[]>, { left, right }: DOMRect, edge: number) {
  const recent = ground.current.filter(({ until }) => until > now());
  ground.current = [...recent, { edge, left, right, at: now(), until: aimedUntil() }];
}

/** For a button: tells whether it has only just moved to a spot. */
export function useMoved() {
  const rowsUntil = use(RowsContext);
  const ground = use(GroundContext);
  return (x: number, y: number, cameAt: number) =>
    now() < rowsUntil() ||
    !!ground?.current.some(
      ({ edge, left, right, at, until }) => cameAt < at && now() < until && y > edge && x > left && x < right,
    );
}
