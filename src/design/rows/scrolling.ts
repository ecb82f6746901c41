import { type NativeScrollEvent, type NativeSyntheticEvent, Platform, type ScrollViewProps } from 'react-native';

import { motion } from '@/design/tokens/motion';

/**
 * For the scroll views of pages, dialogs and sheets: a tap on a button works while the keyboard is open, and a drag
 * closes it.
 */
export const BODY_SCROLL = {
  keyboardShouldPersistTaps: 'handled',
  // React Native Web takes any scrolling for a drag: a field that is scrolled into view would lose the focus.
  keyboardDismissMode: Platform.OS === 'web' ? 'none' : 'on-drag',
  showsVerticalScrollIndicator: false,
} satisfies ScrollViewProps;

/** For the scroll view of a whole page. In a browser, Tab and `scrollByKeys` can focus it. */
export const PAGE_SCROLL = {
  ...BODY_SCROLL,
  ...(Platform.OS === 'web' && { tabIndex: 0 as const, dataSet: { pageBody: '' } }),
};

const REACH = 600;

/** Whether a list is scrolled near enough to its end to load the next page. False until it is laid out. */
export function nearTheEnd(offset: number, viewport: number, content: number) {
  return content > 0 && offset + viewport >= content - REACH;
}

export type Scroll = Pick<NativeScrollEvent, 'contentOffset' | 'layoutMeasurement' | 'contentSize'>;
export type ScrollHandler = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

export function atTheEnd({ contentOffset, layoutMeasurement, contentSize }: Scroll) {
  return nearTheEnd(contentOffset.y, layoutMeasurement.height, contentSize.height);
}

/** The same for lists that load older items at the top. */
export const whenNearTheTop =
  (callback: () => void): ScrollHandler =>
  ({ nativeEvent: { contentOffset, layoutMeasurement, contentSize } }) => {
    const distance = contentSize.height - layoutMeasurement.height - contentOffset.y;
    if (nearTheEnd(distance, layoutMeasurement.height, contentSize.height)) callback();
  };

// Milliseconds between two notices, since watchers measure their position at each one.
const PAUSE = motion.duration.fast / 2;
const REST = motion.duration.base;

/** `scrolling` is false if something has only changed its size. */
type Watcher = (scrolling: boolean) => void;

const watchers = new Set<Watcher>();
let notifiedAt = 0;
let ending: ReturnType<typeof setTimeout> | undefined;

export function watchScrolling(watcher: Watcher) {
  watchers.add(watcher);
  return () => {
    watchers.delete(watcher);
  };
}

const notify = () => watchers.forEach((watcher) => watcher(true));

/** Called when a list changes its size, since rows may become visible without scrolling. */
export const resized = () => watchers.forEach((watcher) => watcher(false));

/** Called on every scroll event. The watchers are notified less often. */
export function scrolled() {
  const begins = !ending;
  clearTimeout(ending);
  ending = setTimeout(() => {
    ending = undefined;
    notify();
  }, REST);
  if (!begins && Date.now() - notifiedAt < PAUSE) return;
  notifiedAt = Date.now();
  notify();
}
