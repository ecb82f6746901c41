import { type NativeScrollEvent, type NativeSyntheticEvent, Platform, type ScrollViewProps } from 'react-native';

import { motion } from '@/design/tokens/motion';

/** For the bodies of pages, dialogs and sheets: a press counts while the keyboard is up, and a drag puts that away. */
export const BODY_SCROLL = {
  keyboardShouldPersistTaps: 'handled',
  // A browser would take any scrolling for a drag, and leave the very field that it brings into view.
  keyboardDismissMode: Platform.OS === 'web' ? 'none' : 'on-drag',
  showsVerticalScrollIndicator: false,
} satisfies ScrollViewProps;

/** The body of a whole page: in a browser Tab stops at it, and `scrollByKeys` finds it. */
export const PAGE_SCROLL = {
  ...BODY_SCROLL,
  ...(Platform.OS === 'web' && { tabIndex: 0 as const, dataSet: { pageBody: '' } }),
};

const REACH = 600;

/** Near enough to the end of a list for its next page; a list that isn't laid out yet has no end. */
export function nearTheEnd(offset: number, viewport: number, content: number) {
  return content > 0 && offset + viewport >= content - REACH;
}

export type Scroll = Pick<NativeScrollEvent, 'contentOffset' | 'layoutMeasurement' | 'contentSize'>;
export type ScrollHandler = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

export function atTheEnd({ contentOffset, layoutMeasurement, contentSize }: Scroll) {
  return nearTheEnd(contentOffset.y, layoutMeasurement.height, contentSize.height);
}

/** The same for lists that are read backwards. */
export const whenNearTheTop =
  (callback: () => void): ScrollHandler =>
  ({ nativeEvent: { contentOffset, layoutMeasurement, contentSize } }) => {
    const distance = contentSize.height - layoutMeasurement.height - contentOffset.y;
    if (nearTheEnd(distance, layoutMeasurement.height, contentSize.height)) callback();
  };

// Watchers measure where they are on the screen at every notice, so these come in intervals.
const PAUSE = motion.duration.fast / 2;
const REST = motion.duration.base;

/** Told whether something was scrolled, or has only changed its size. */
type Watcher = (scrolling: boolean) => void;

const watchers = new Set<Watcher>();
let told = 0;
let ending: ReturnType<typeof setTimeout> | undefined;

export function watchScrolling(watcher: Watcher) {
  watchers.add(watcher);
  return () => {
    watchers.delete(watcher);
  };
}

const tell = () => watchers.forEach((watcher) => watcher(true));

/** Rows also come into the window without scrolling, when something above them goes. */
export const resized = () => watchers.forEach((watcher) => watcher(false));

/** Every scrolling frame and list calls it on every event; the notices are thinned out here. */
export function scrolled() {
  const begins = !ending;
  clearTimeout(ending);
  ending = setTimeout(() => {
    ending = undefined;
    tell();
  }, REST);
  if (!begins && Date.now() - told < PAUSE) return;
  told = Date.now();
  tell();
}
