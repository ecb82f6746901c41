import { useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';

import { nearTheEnd, resized, scrolled, type ScrollHandler } from '@/design/rows/scrolling';

type Watch = {
  onScroll?: ScrollHandler;
  /** Called for as long as the end is near, also when the first page doesn't fill a tall window. */
  onEndReached?: () => void;
};

/** What a scrolling frame tells of its scrolling, as its handlers. */
export function useScrollWatch({ onScroll, onEndReached }: Watch) {
  const sizes = useRef({ offset: 0, viewport: 0, content: 0 });

  const look = (change: Partial<typeof sizes.current>) => {
    const { offset, viewport, content } = Object.assign(sizes.current, change);
    if (viewport > 0 && nearTheEnd(offset, viewport, content)) onEndReached?.();
  };

  const follow: ScrollHandler = (event) => {
    scrolled();
    onScroll?.(event);
    look({ offset: event.nativeEvent.contentOffset.y });
  };
  const resize: typeof look = (change) => {
    resized();
    look(change);
  };
  return {
    onScroll: follow,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => resize({ viewport: nativeEvent.layout.height }),
    onContentSizeChange: (_: number, content: number) => resize({ content }),
  };
}
