import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, Platform } from 'react-native';

import { useIsFocused } from '@/core/router';
import type { Scroll } from '@/design/rows/scrolling';
import type { LogRow } from '@/features/messaging/rules/history';

/** The log counts as scrolled to its end if less than this share of its height is left. */
export const AT_THE_END = 0.2;

/** The first visible row, and how much of it is scrolled out of view. Null is the end of the log. */
type Place = { key: string; past: number } | null;

/**
 * Keeps the scroll position of the log. In a browser a page behind another one has no size, which makes FlashList lose
 * its rows, so there the log is `hidden` meanwhile and opens again where it was.
 */
export function useLogPlace(list: RefObject<FlashListRef<LogRow> | null>, rows: LogRow[]) {
  const hidden = !useIsFocused() && Platform.OS === 'web';
  const place = useRef<Place>(null);
  const logHeight = useRef(0);
  const [saved, setSaved] = useState<Place>(null);

  useEffect(() => {
    if (hidden) setSaved(place.current);
  }, [hidden]);

  const note = ({ contentOffset: { y }, contentSize, layoutMeasurement: { height } }: Scroll) => {
    const log = list.current;
    if (!log || !height || Math.abs(height - logHeight.current) > 1) return; // the window was resized, nobody scrolled
    const first = log.getFirstVisibleIndex();
    const [row, layout] = [rows[first], log.getLayout(first)];
    const atTheEnd = contentSize.height - y - height <= height * AT_THE_END;
    place.current = row && layout && !atTheEnd ? { key: row.key, past: y - log.getFirstItemOffset() - layout.y } : null;
  };

  /** Keeps the last message in view when the keyboard or a growing composer makes the log lower. */
  const keepTheEnd = ({ nativeEvent }: LayoutChangeEvent) => {
    logHeight.current = nativeEvent.layout.height;
    if (!place.current) list.current?.scrollToEnd({ animated: false });
  };

  const index = saved ? rows.findIndex(({ key }) => key === saved.key) : -1;
  const start = saved &&
    index >= 0 && { initialScrollIndex: index, initialScrollIndexParams: { viewOffset: saved.past } };
  return { hidden, start, note, keepTheEnd };
}
