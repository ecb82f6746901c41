import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

import type { ScrollHandler } from '@/design/rows/scrolling';
import { readToTheEnd } from '@/features/account/rules/agreement';

/** Whether a page has been read to its end, by its frame's handlers; before it is `drawn` there is nothing to read. */
export function useReading(drawn: boolean) {
  const [view, setView] = useState(0);
  const [content, setContent] = useState(0);
  const [scrolledThrough, setScrolledThrough] = useState(false);

  const onScroll: ScrollHandler = ({ nativeEvent }) => {
    const { layoutMeasurement, contentOffset, contentSize } = nativeEvent;
    if (drawn && readToTheEnd(layoutMeasurement.height, contentOffset.y, contentSize.height)) setScrolledThrough(true);
  };

  return {
    read: scrolledThrough || readToTheEnd(view, 0, content),
    watch: {
      onScroll,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => setView(nativeEvent.layout.height),
      onContentSizeChange: (_: number, height: number) => setContent(drawn ? height : 0),
    },
  };
}
