/**
 * Ignores taps that were meant for something else. People need half a second to see that the page has changed under
 * their finger. So a button ignores a tap
 * 1. while the layout around it has only just shifted: rows have changed places, or an alert has pushed the page down;
 * 2. at the spot of the last tap, if another button was there then, and it has only just appeared or others have gone.
 * A second tap at the same spot of the same button always counts. Elsewhere, only the first rule applies.
 */
import { createContext, type ReactNode, use, useEffectEvent, useId, useLayoutEffect, useRef } from 'react';
import { type GestureResponderEvent, Platform } from 'react-native';

import { useHasLiveQueries } from '@/core/server/LiveQueries';
import { useRowKey } from '@/design/rows/useRowKey';

/** Milliseconds that people need to see a change. */
export const REACTION_TIME = 500;
/** The same for a change that they expect: rows that answer what they typed, or a harmless button such as "back". */
const EXPECTED_REACTION_TIME = 250;
/** Milliseconds after a key in which new rows count as the answer to what was typed. */
const SEARCH_TIME = 2000;
/** Milliseconds between two taps of a finger that doesn't look in between. */
const DOUBLE_TAP_TIME = 750;
/** In points: how far apart two taps on the same spot may lie. */
const SPOT_SIZE = 32;

const NO_TAP = { button: '', x: NaN, y: NaN, at: -Infinity };

let lastTap = NO_TAP;
/** When the last tapped button went or changed what it does: another one may be in its place now. */
let buttonGoneAt = -Infinity;
let typedAt = -Infinity;

/** In milliseconds. Unlike the time of day, it never jumps. */
export const monotonicNow = () => performance.now();
const timeSince = (moment: number) => monotonicNow() - moment;

const noteButtonGone = (button: string) => {
  if (button === lastTap.button) buttonGoneAt = monotonicNow();
};

const isAtLastTap = (x: number, y: number) =>
  Math.abs(x - lastTap.x) < SPOT_SIZE && Math.abs(y - lastTap.y) < SPOT_SIZE;

const forgetLastTap = () => {
  lastTap = NO_TAP;
};

/** For text fields, at each key. */
export function noteTyping() {
  forgetLastTap();
  typedAt = monotonicNow();
}

/** For the view around the whole app: a finger that has moved or scrolled aims anew. */
export const FINGER_TRACKING = {
  onTouchMove({ nativeEvent: { touches } }: GestureResponderEvent) {
    const [finger] = touches;
    if (finger && !isAtLastTap(finger.pageX, finger.pageY)) forgetLastTap();
  },
  onTouchCancel: forgetLastTap, // a phone's list has begun to scroll
  ...(Platform.OS === 'web' && { onWheel: forgetLastTap }),
};

const ShiftContext = createContext({ shiftedAt: () => -Infinity, shift: () => {} });

type AreaProps = {
  /** The keys of its rows, in order: the area shifts when one of them changes its place. */
  rows?: readonly string[];
  /** For a bar of actions: it also shifts when a row is replaced or gone. In a list people expect that, as after a search. */
  replacedRowsShift?: boolean;
  /** The area lies over the page, and doesn't move when the page shifts. */
  overlay?: boolean;
};

/** Around buttons that shift together: a page's content, the rows of a list, the actions of a bar. */
export function ShiftArea({ children, ...props }: AreaProps & { children: ReactNode }) {
  return <ShiftAreaProvider value={useShiftArea(props)}>{children}</ShiftAreaProvider>;
}

export const ShiftAreaProvider = ShiftContext.Provider;

/** For a list that draws its rows one by one, each in a `ShiftAreaProvider`. */
export function useShiftArea({ rows = NO_ROWS, replacedRowsShift = false, overlay = false }: AreaProps) {
  const around = use(ShiftContext);
  const live = useHasLiveQueries();
  const former = useRef({ rows, live });
  const shiftedAt = useRef(-Infinity);
  useLayoutEffect(() => {
    const before = former.current;
    former.current = { rows, live };
    // A page that was behind gets its new rows as it comes back: nobody aims at the old ones.
    if (!live || !before.live) return;
    if (before.rows.some((row, place) => row !== rows[place] && (replacedRowsShift || rows.includes(row))))
      shiftedAt.current = monotonicNow();
  }, [rows, replacedRowsShift, live]);

  return {
    shiftedAt: () => Math.max(shiftedAt.current, overlay ? -Infinity : around.shiftedAt()),
    shift() {
      shiftedAt.current = monotonicNow();
    },
  };
}

const NO_ROWS: string[] = [];

/** For content that shifts the area around it when it appears and when it goes, such as an alert. */
export function useLayoutShift(appears: boolean) {
  const area = use(ShiftContext);
  const shift = useEffectEvent(() => area.shift());
  useLayoutEffect(() => {
    if (!appears) return;
    shift();
    return () => shift();
  }, [appears]);
}

/** Returns a function that tells whether a tap was meant for this button. `actionKey` tells what it does now. */
export function useAim(actionKey: string, harmless: boolean) {
  const button = useId() + useRowKey() + actionKey; // a list reuses the buttons of a row that is gone
  const area = use(ShiftContext);
  const appearedAt = useRef(-Infinity);
  useLayoutEffect(() => {
    appearedAt.current = monotonicNow();
    return () => noteButtonGone(button);
  }, [button]);

  return (event?: GestureResponderEvent) => {
    const { pageX: x, pageY: y } = event?.nativeEvent ?? {};
    if (!x || !y) return true; // a key or a screen reader
    const sameSpot = isAtLastTap(x, y);
    const sameButton = sameSpot && button === lastTap.button;
    if (!sameButton && (hasJustShifted(area.shiftedAt()) || (sameSpot && isUnseen(appearedAt.current, harmless))))
      return false;
    lastTap = { button, x, y, at: monotonicNow() };
    return true;
  };
}

const hasJustShifted = (shiftedAt: number) =>
  timeSince(shiftedAt) < (timeSince(typedAt) < SEARCH_TIME ? EXPECTED_REACTION_TIME : REACTION_TIME);

/** Whether people can't have seen yet which button is at the spot of their last tap now. */
function isUnseen(appearedAt: number, harmless: boolean) {
  const changedAt = Math.max(appearedAt, buttonGoneAt);
  if (timeSince(changedAt) < (harmless ? EXPECTED_REACTION_TIME : REACTION_TIME)) return true;
  return !harmless && changedAt > lastTap.at && timeSince(lastTap.at) < DOUBLE_TAP_TIME;
}
