/*
 * Checks at which offsets a list counts as near its end or its top, and when watchers hear of
 * scrolling.
 */
import { atTheEnd, scrolled, watchScrolling, whenNearTheTop } from '@/design/rows/scrolling';

const place = (y: number, content: number) => ({
  contentOffset: { x: 0, y },
  layoutMeasurement: { width: 300, height: 300 },
  contentSize: { width: 300, height: content },
});

// Offset, content height, near the end, near the top. With 300 visible of 1000, offset 100 just
// reaches the end: 100 + 300 = 1000 - 600.
test.each([
  [0, 0, false, false],
  [100, 1000, true, true],
  [99, 1000, false, true],
  [600, 5000, false, true],
  [601, 5000, false, false],
])('at %d of %d', (y, content, end, top) => {
  const reached = jest.fn();
  const nativeEvent = place(y, content);
  whenNearTheTop(reached)({ nativeEvent } as Parameters<ReturnType<typeof whenNearTheTop>>[0]);
  expect([atTheEnd(nativeEvent), reached.mock.calls.length > 0]).toEqual([end, top]);
});

test('watchers are notified when scrolling starts, then at intervals, and once more at the end', () => {
  jest.useFakeTimers({ now: 1000 });
  const told: number[] = [];
  const end = watchScrolling(() => told.push(Date.now() - 1000));
  for (const wait of [0, 30, 40]) {
    jest.advanceTimersByTime(wait);
    scrolled();
  }
  jest.advanceTimersByTime(1000);
  end();
  // The watcher has been removed, so this call must add nothing to `told`.
  scrolled();
  jest.runAllTimers();
  jest.useRealTimers();
  // The call at 30 comes too soon after the first notice. The one at 70 is told, and the last
  // notice follows 200 ms after it.
  expect(told).toEqual([0, 70, 270]);
});
