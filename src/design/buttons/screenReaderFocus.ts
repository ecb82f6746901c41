import { useEffect, useRef } from 'react';
import { AccessibilityInfo, type GestureResponderEvent, type Text, type View } from 'react-native';

import { useIsFocused } from '@/core/router';
import { isTyping } from '@/design/keyboard/isTyping';
import { motion } from '@/design/tokens/motion';

type Place = View | Text;
type Control = { at: Place; page?: Place };

/** The titles of the focused page and of the dialogs above it, in this order. */
let titles: readonly Place[] = [];
/** The control that was pressed last: the screen reader is there, and there is no other way to know. */
let pressed: Control | undefined;
let turn: ReturnType<typeof setTimeout>;

export const notePress = (event?: GestureResponderEvent) => {
  pressed = event && { at: event.currentTarget as unknown as Place, page: titles[0] };
};

/** After the animations, moves the screen reader to a control, or to the current title if the control is gone. */
function goOnAt(control?: Control) {
  clearTimeout(turn);
  turn = setTimeout(() => {
    const stands = control && control.page === titles[0] && (control.at as unknown as Node).isConnected;
    const place = stands ? control.at : titles.at(-1);
    if (place && !isTyping()) AccessibilityInfo.sendAccessibilityEvent(place, 'focus');
  }, motion.duration.slow);
}

// Outside of the hooks, where the React Compiler would read the latest `pressed` instead of keeping this one.
function enter(title: Place, left?: Control) {
  titles = [...titles, title];
  goOnAt(left);
  return () => {
    titles = titles.filter((one) => one !== title);
    return pressed;
  };
}
function cover() {
  const opener = pressed;
  return () => {
    pressed = opener;
    goOnAt(opener);
  };
}

/**
 * Props for the title of a page or dialog: screen readers start there, which Android doesn't do by itself. On a page
 * that comes back they continue where they were. An element without text needs a `label`.
 */
export function useScreenReaderTitle<Title extends Place = Text>(label?: string) {
  const ref = useRef<Title>(null);
  const left = useRef<Control>(undefined);
  const inFront = useIsFocused();

  useEffect(() => {
    if (!inFront || !ref.current) return;
    const leave = enter(ref.current, left.current);
    return () => {
      left.current = leave();
    };
  }, [inFront]);

  return { ref, accessible: true, accessibilityLabel: label };
}

/** Moves the screen reader back to the control that opened an overlay, when the overlay has closed. */
export function useScreenReaderReturn(covered: boolean) {
  useEffect(() => (covered ? cover() : undefined), [covered]);
}
