import { useId, useLayoutEffect, useRef } from 'react';
import { type GestureResponderEvent, Platform } from 'react-native';

import { AIMING, AIMING_READY, noteTyping, now, useMoved } from '@/design/buttons/moving';
import { useRowKey } from '@/design/rows/useRowKey';

/** In milliseconds: so soon after a tap the same finger comes down again without looking. */
const SECOND_TAP = 750;
/** In points: how far it strays then. */
const REACH = 32;

const NOTHING = { button: '', x: NaN, y: NaN, at: -Infinity };

/** What the finger has tapped last, and may still rest on. */
let last = NOTHING;
/** When a button last came, went or turned into another, which may have brought something else to that spot. */
let stirredAt = -Infinity;

const isThere = (x: number, y: number) => Math.abs(x - last.x) < REACH && Math.abs(y - last.y) < REACH;

/** The next tap is aimed anew, wherever it lands. */
const aimAnew = () => {
  last = NOTHING;
};

export function typed() {
  aimAnew();
  noteTyping();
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

/** For a button, by what it does now: tells whether a tap was aimed at it. */
export function useAim(does: string, harmless: boolean) {
  const button = useId() + useRowKey() + does; // a list draws its next row with the buttons of one that is gone
  const cameAt = useRef(-Infinity);
  const hasMoved = useMoved();
  useLayoutEffect(() => {
    cameAt.current = stirredAt = now();
    return () => {
      stirredAt = now();
    };
  }, [button]);

  return (event?: GestureResponderEvent) => {
    const { pageX: x, pageY: y } = event?.nativeEvent ?? {};
    if (!x || !y) return true; // a key or a screen reader means what it presses
    const again = isThere(x, y);
    if (!again || button !== last.button) {
      if (again && isBlind(harmless)) return false;
      if (hasMoved(x, y, cameAt.current)) return false;
    }
    last = { button, x, y, at: now() };
    return true;
  };
}

/** Whether a finger that rests on its last spot can't have seen yet what lies there now. */
function isBlind(harmless: boolean) {
  if (now() - stirredAt < (harmless ? AIMING_READY : AIMING)) return true;
  return !harmless && stirredAt > last.at && now() - last.at < SECOND_TAP;
}
