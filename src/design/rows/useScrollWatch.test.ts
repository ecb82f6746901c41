/*
 * Plays layout, size and scroll events through the hook's handlers and checks after which of them
 * the next page is requested.
 */
import { renderHook } from '@testing-library/react-native';
import type { LayoutChangeEvent } from 'react-native';

import type { ScrollHandler } from '@/design/rows/scrolling';
import { useScrollWatch } from '@/design/rows/useScrollWatch';

test('a tall window loads page after page, but a failed page only after scrolling towards the end', () => {
  const onEndReached = jest.fn();
  const { current: watch } = renderHook(() => useScrollWatch({ onEndReached })).result;
  // The content height is still 0, so this sets the viewport without a request.
  watch.onLayout({ nativeEvent: { layout: { height: 1500 } } } as LayoutChangeEvent);

  // Each step is an event, its value and whether a page is requested. Back at 1800, the height
  // equals the one before the loading line, so nothing is asked. Offset 250 asks again because it
  // is greater than 200.
  const story = [
    ['height', 900, true],
    ['height', 1800, true],
    ['height', 1840, true], // the loading line
    ['offset', 340, true],
    ['height', 1800, false], // the page has failed
    ['offset', 300, false],
    ['offset', 200, false],
    ['offset', 250, true],
  ] as const;
  const told = story.map(([what, y]) => {
    onEndReached.mockClear();
    if (what === 'height') watch.onContentSizeChange(0, y);
    else watch.onScroll({ nativeEvent: { contentOffset: { y } } } as Parameters<ScrollHandler>[0]);
    return [what, y, onEndReached.mock.calls.length > 0];
  });
  expect(told).toEqual(story);
});
