import { createContext, use, useEffectEvent, useId, useLayoutEffect, useRef } from 'react';
import { type GestureResponderEvent, Platform } from 'react-native';

import { useRowKey } from '@/design/rows/useRowKey';

/** In milliseconds: a tap isn't meant for what came to lie under the finger so soon before. */
export const AIMING = 700;
/** The same for whoever expects the change: a typed search moves its rows, and "back" shows another "back". */
const AIMING_READY = 250;
/** How soon rows answer to what was typed. */
const ANSWERED = 2000;
/** In points: how far a finger strays that taps again without aiming. */
const REACH = 32;

const NOTHING = { button: '', x: NaN, y: NaN };

/** What the finger has tapped last, and may still rest on. */
let last = NOTHING;
/** When anything last came, went or turned into something else, which may have brought another button to that spot. */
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

/** For what comes and goes by itself, and moves the buttons below it: an alert, or a button that is another one now. */
export function useStir(is = '') {
  useLayoutEffect(() => {
    stir();
    return stir;
  }, [is]);
}

const MovedContext = createContext(() => -Infinity);

/** Around rows that change places while they are on view, with what `useMovingRows` gives. */
export const MovingRows = MovedContext.Provider;

/** Follows the rows' places by their keys. */
export const useMovingRows = (keys: readonly string[]) =>
  useFollowed(keys, (key, successor) => successor !== key && keys.includes(key));

/** The same for actions in one bar, by what they do: also one that is gone leaves its place to another. */
export const useTurningActions = (labels: readonly string[]) =>
  useFollowed(labels, (label, successor = '') => label !== '' && successor !== '' && successor !== label);

/** Gives the time until which a tap may have been aimed at what lay there before. */
function useFollowed(keys: readonly string[], movedOn: (key: string, successor: string | undefined) => boolean) {
  const around = use(MovedContext);
  const rows = useRef({ keys, until: -Infinity });
  const follow = useEffectEvent(() => {
    const { keys: former, until } = rows.current;
    const moved = former.some((key, index) => movedOn(key, keys[index]));
    const expected = now() - typedAt < ANSWERED;
    rows.current = { keys, until: moved ? now() + (expected ? AIMING_READY : AIMING) : until };
  });
  useLayoutEffect(() => follow(), [keys]);
  return () => Math.max(rows.current.until, around());
}

/** For a button, by what it does now: tells whether a tap was aimed at it. */
export function useAim(does: string, ready: boolean) {
  const button = useId() + useRowKey() + does; // a list draws its next row with the buttons of one that is gone
  const movingUntil = use(MovedContext);
  useStir(button);

  return (event?: GestureResponderEvent) => {
    const { pageX: x, pageY: y } = event?.nativeEvent ?? {};
    if (!x || !y) return true; // a key or a screen reader means what it presses
    const again = isThere(x, y);
    const same = again && button === last.button;
    const turned = again && now() - stirredAt < (ready ? AIMING_READY : AIMING);
    if (!same && (turned || now() < movingUntil())) return false;
    last = { button, x, y };
    return true;
  };
}
