import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

import type { ScrollHandler } from '@/design/rows/scrolling';
import { readToTheEnd } from '@/features/account/rules/agreement';

/** Whether the user has scrolled to the end of a page. `watch` holds the handlers for its scroll view. */
export function useReading(loaded: boolean) {
  const [view, setView] = useState(0);
  const [content, setContent] = useState(0);
  const [scrolledThrough, setScrolledThrough] = useState(false);

  const onScroll: ScrollHandler = ({ nativeEvent }) => {
    const { layoutMeasurement, contentOffset, contentSize } = nativeEvent;
    if (loaded && readToTheEnd(layoutMeasurement.height, contentOffset.y, contentSize.height)) setScrolledThrough(true);
  };

  return {
    read: scrolledThrough || readToTheEnd(view, 0, content),
    watch: {
      onScroll,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => setView(nativeEvent.layout.height),
      onContentSizeChange: (_: number, height: number) => setContent(loaded ? height : 0),
    },
  };
}
