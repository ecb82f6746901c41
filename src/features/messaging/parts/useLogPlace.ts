import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, Platform } from 'react-native';

import { useIsFocused } from '@/core/router';
import type { Scroll } from '@/design/rows/scrolling';
import type { LogRow } from '@/features/messaging/rules/history';

/** Whoever is within this part of a window from the end is at the end. */
export const AT_THE_END = 0.2;

/** The first row in view, and how much of it has scrolled away; null is the end. */
type Place = { key: string; past: number } | null;

/**
 * A browser gives a covered page no size, and a list that measures its rows then loses them all: there the log is
 * `hidden` meanwhile, and opens again where it was left.
 */
export function useLogPlace(list: RefObject<FlashListRef<LogRow> | null>, rows: LogRow[]) {
  const hidden = !useIsFocused() && Platform.OS === 'web';
  const now = useRef<Place>(null);
  const room = useRef(0);
  const [left, setLeft] = useState<Place>(null);

  useEffect(() => {
    if (hidden) setLeft(now.current);
  }, [hidden]);

  const note = ({ contentOffset: { y }, contentSize, layoutMeasurement: { height } }: Scroll) => {
    const log = list.current;
    if (!log || !height || Math.abs(height - room.current) > 1) return; // the window has changed since, not the place
    const first = log.getFirstVisibleIndex();
    const [row, layout] = [rows[first], log.getLayout(first)];
    const atTheEnd = contentSize.height - y - height <= height * AT_THE_END;
    now.current = row && layout && !atTheEnd ? { key: row.key, past: y - log.getFirstItemOffset() - layout.y } : null;
  };

  /** The keyboard or a growing composer takes room from below, where the last line stands. */
  const keepTheEnd = ({ nativeEvent }: LayoutChangeEvent) => {
    room.current = nativeEvent.layout.height;
    if (!now.current) list.current?.scrollToEnd({ animated: false });
  };

  const index = left ? rows.findIndex(({ key }) => key === left.key) : -1;
  const start = left &&
    index >= 0 && { initialScrollIndex: index, initialScrollIndexParams: { viewOffset: left.past } };
  return { hidden, start, note, keepTheEnd };
}
