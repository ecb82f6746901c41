import { useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';

import { nearTheEnd, resized, scrolled, type ScrollHandler } from '@/design/rows/scrolling';

type Watch = {
  onScroll?: ScrollHandler;
  /** Called repeatedly while the end is near, also if the first page doesn't fill the screen. */
  onEndReached?: () => void;
};

/**
 * The event handlers of a scroll view. When a page fails to load, its loading line disappears, which shortens the list
 * and may scroll it back. That doesn't load the page again, or a failing page would be requested without end.
 */
export function useScrollWatch({ onScroll, onEndReached }: Watch) {
  const sizes = useRef({ offset: 0, viewport: 0, content: 0, formerContent: 0 });

  const look = (change: Partial<typeof sizes.current>, asks = true) => {
    const { offset, viewport, content } = Object.assign(sizes.current, change);
    if (asks && viewport > 0 && nearTheEnd(offset, viewport, content)) onEndReached?.();
  };

  const follow: ScrollHandler = (event) => {
    scrolled();
    onScroll?.(event);
    const offset = event.nativeEvent.contentOffset.y;
    look({ offset }, offset > sizes.current.offset);
  };
  const resize: typeof look = (change, asks) => {
    resized();
    look(change, asks);
  };
  return {
    onScroll: follow,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => resize({ viewport: nativeEvent.layout.height }),
    onContentSizeChange: (_: number, content: number) =>
      resize({ content, formerContent: sizes.current.content }, content !== sizes.current.formerContent),
  };
}
