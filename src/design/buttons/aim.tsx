/**
 * Whether a tap was meant for the button that it hits. People need half a second to see what has changed under their
 * finger, so two kinds of taps don't count:
 * 1. on ground that has only just moved, such as a list whose rows changed places, or a page where a failure appeared;
 * 2. at the spot of the last tap, on another button than then, if any has only just come, gone or turned into another.
 * Elsewhere what is merely new, such as a found article or a question, takes a tap at once. The same button at the same
 * spot always does.
 */
import { createContext, type ReactNode, use, useEffectEvent, useId, useLayoutEffect, useRef } from 'react';
import { type GestureResponderEvent, Platform } from 'react-native';

import { useRowKey } from '@/design/rows/useRowKey';

/** In milliseconds: how long a change takes to be seen. */
export const AIMING = 500;
/** The same where people expect it: in rows after typing, and on a harmless button, such as one "back" after another. */
const AIMING_READY = 250;
/** How soon rows answer to what was typed. */
const ANSWERED = 2000;
/** So soon after a tap the same finger comes down again without looking. */
const SECOND_TAP = 750;
/** In points: how far it strays then. */
const REACH = 32;

const NOTHING = { button: '', x: NaN, y: NaN, at: -Infinity };

/** What the finger has tapped last, and may still rest on. */
let last = NOTHING;
/** When a button last came, went or turned into another. */
let stirredAt = -Infinity;
let typedAt = -Infinity;

/** Unlike the time of day, it never jumps. */
export const now = () => performance.now();

const stir = () => {
  stirredAt = now();
};

const isThere = (x: number, y: number) => Math.abs(x - last.x) < REACH && Math.abs(y - last.y) < REACH;

/** The next tap is aimed anew, wherever it lands. */
const aimAnew = () => {
  last = NOTHING;
};

export function typed() {
  aimAnew();
  typedAt = now();
}

/** For the view around all others: a finger that has left its last spot, as it does to scroll, aims anew. */
export const FINGER = {
  onTouchMove({ nativeEvent: { touches } }: GestureResponderEvent) {
    const [finger] = touches;
    if (finger && !isThere(finger.pageX, finger.pageY)) aimAnew();
  },
  onTouchCancel: aimAnew, // a phone's list has begun to scroll
  ...(Platform.OS === 'web' && { onWheel: aimAnew }),
};

const GroundContext = createContext({ movedAt: () => -Infinity, move: () => {} });

type Moves = {
  /** By their keys or names, in order: the ground has moved when one lies in another's place. */
  rows?: readonly string[];
  /** For a bar of actions: also one that is new moves it. In a list new rows are awaited, as after a search. */
  fixed?: boolean;
  /** It lies over the page, and stays where it is when that moves. */
  apart?: boolean;
};

/** Around buttons that move together: a page's content, the rows of a list, the actions of a bar. */
export function Ground({ children, ...moves }: Moves & { children: ReactNode }) {
  return <OnGround value={useGround(moves)}>{children}</OnGround>;
}

export const OnGround = GroundContext.Provider;

/** For a list that draws its rows one by one, each in an `OnGround`. */
export function useGround({ rows = NONE, fixed = false, apart = false }: Moves) {
  const around = use(GroundContext);
  const former = useRef(rows);
  const movedAt = useRef(-Infinity);
  useLayoutEffect(() => {
    const moved = former.current.some((row, place) => row !== rows[place] && (fixed || rows.includes(row)));
    if (moved) movedAt.current = now();
    former.current = rows;
  }, [rows, fixed]);

  return {
    movedAt: () => Math.max(movedAt.current, apart ? -Infinity : around.movedAt()),
    move() {
      movedAt.current = now();
    },
  };
}

const NONE: string[] = [];

/** For what moves the ground around it when it comes and when it goes. */
export function usePush(pushes: boolean) {
  const ground = use(GroundContext);
  const push = useEffectEvent(() => ground.move());
  useLayoutEffect(() => {
    if (!pushes) return;
    push();
    return () => push();
  }, [pushes]);
}

/** For a button, by what it does now: tells whether a tap was aimed at it. */
export function useAim(does: string, harmless: boolean) {
  const button = useId() + useRowKey() + does; // a list draws its next row with the buttons of one that is gone
  const ground = use(GroundContext);
  useLayoutEffect(() => {
    stir();
    return stir;
  }, [button]);

  return (event?: GestureResponderEvent) => {
    const { pageX: x, pageY: y } = event?.nativeEvent ?? {};
    if (!x || !y) return true; // a key or a screen reader means what it presses
    const again = isThere(x, y);
    const same = again && button === last.button;
    if (!same && (hasMoved(ground.movedAt()) || (again && isBlind(harmless)))) return false;
    last = { button, x, y, at: now() };
    return true;
  };
}

const hasMoved = (movedAt: number) => now() - movedAt < (now() - typedAt < ANSWERED ? AIMING_READY : AIMING);

/** Whether a finger that rests on its last spot can't have seen yet what lies there now. */
function isBlind(harmless: boolean) {
  if (now() - stirredAt < (harmless ? AIMING_READY : AIMING)) return true;
  return !harmless && stirredAt > last.at && now() - last.at < SECOND_TAP;
}
