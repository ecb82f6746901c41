import { useEffect, useRef } from 'react';
import { AccessibilityInfo, type GestureResponderEvent, type Text, type View } from 'react-native';

import { useIsFocused } from '@/core/router';
import { isTyping } from '@/design/keyboard/isTyping';
import { motion } from '@/design/tokens/motion';

type Place = View | Text;
type Control = { at: Place; page?: Place };

/** The titles in front: the page's, and over it those of its dialogs. */
let titles: readonly Place[] = [];
/** A screen reader stands at what it has pressed last, and nothing else tells where that is. */
let pressed: Control | undefined;
let turn: ReturnType<typeof setTimeout>;

export const notePress = (event?: GestureResponderEvent) => {
  pressed = event && { at: event.currentTarget as unknown as Place, page: titles[0] };
};

/** Once all has moved into place, a screen reader goes on at a control, or where that has gone, at the title in front. */
function goOnAt(control?: Control) {
  clearTimeout(turn);
  turn = setTimeout(() => {
    const stands = control && control.page === titles[0] && (control.at as unknown as Node).isConnected;
    const place = stands ? control.at : titles.at(-1);
    if (place && !isTyping()) AccessibilityInfo.sendAccessibilityEvent(place, 'focus');
  }, motion.duration.slow);
}

// Outside of the hooks, where the compiler would read `pressed` anew instead of keeping it.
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

/** For the title of a page or dialog, or what stands for it with a `label`: Android tells of neither by itself. A page that comes back goes on where it was left. */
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

/** For what overlays cover: once it is free again, a screen reader is back at the control that opened them. */
export function useScreenReaderReturn(covered: boolean) {
  useEffect(() => (covered ? cover() : undefined), [covered]);
}
