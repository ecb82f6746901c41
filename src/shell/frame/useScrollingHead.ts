import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, useState } from 'react';
import type { FocusEvent, LayoutChangeEvent, ScrollView } from 'react-native';
import { useAnimatedRef, useAnimatedStyle, useScrollOffset, useSharedValue } from 'react-native-reanimated';

import { isTyping } from '@/design/keyboard/isTyping';
import { useFullHeight } from '@/shell/frame/useFullHeight';

/** Below this, a head that stays leaves its page too little room. */
const LOW = 600;
/** Always the same, so that scrolling under a head that stays changes nothing. */
const RESTING = { transform: [] };

/** What scrolls as the body of a page. */
export type Scroller = ScrollView | FlashListRef<unknown>;

export function scrollBody(body: Scroller | null, offset: number, animated: boolean) {
  if (body && 'scrollToOffset' in body) body.scrollToOffset({ offset, animated });
  else body?.scrollTo({ y: offset, animated });
}

/**
 * In a low window the head of a page scrolls away with its body, which begins behind it and keeps `room` for it. The
 * head stays where it is in the tree, so that its fields keep their text and focus when the window changes.
 */
export function useScrollingHead(scrolls: boolean, isList: boolean) {
  const goes = useFullHeight() < LOW && scrolls;
  const [height, setHeight] = useState(0);
  const body = useAnimatedRef<Scroller>();
  const offset = useSharedValue(0);
  useScrollOffset(scrolls ? body : null, offset); // a phone tells of it only while it scrolls, and its window may get low later
  const style = useAnimatedStyle(() =>
    goes ? { transform: [{ translateY: -Math.min(Math.max(offset.get(), 0), height) }] } : RESTING,
  );
  useEffect(() => offset.set(0), [isList, offset]); // another kind of body begins at its top

  const typedIn = useRef(false);
  useEffect(() => {
    if (goes && typedIn.current) scrollBody(body.current, 0, false);
  }, [goes, body]);
  const onBlur = () => {
    typedIn.current = false;
  };
  const onFocus = ({ target }: FocusEvent) => {
    typedIn.current = isTyping();
    // Only keys reach what is out of sight, and a field is to be seen while it is typed in.
    const end = (target as unknown as Partial<Element>).getBoundingClientRect?.().bottom ?? 1;
    if (goes && (typedIn.current || end <= 0)) scrollBody(body.current, 0, false);
  };
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => setHeight((now) => nativeEvent.layout.height || now);

  return {
    body,
    room: goes ? height : 0,
    head: { goes, style: [{ zIndex: goes ? 1 : 0 }, style], onFocus, onBlur, onLayout },
  };
}

export type ScrollingHead = ReturnType<typeof useScrollingHead>['head'];
