/*
 * Counts the calls of `Animated.loop` to tell when `useLoop` starts its animation anew.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Animated } from 'react-native';

import { useLoop } from '@/design/motion/useLoop';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a loop continues after a re-render, and restarts with another curve or wait', () => {
  const loop = jest.spyOn(Animated, 'loop');
  const { result, rerender } = renderHook(
    ({ to, wait }: { to: number; wait: number }) => useLoop(0, [{ to, duration: 1000 }], { wait }),
    { initialProps: { to: 1, wait: 0 } },
  );
  const value = result.current;
  act(() => jest.advanceTimersByTime(100));

  // The callback builds a new steps array here, with equal content, which must not restart the
  // loop.
  rerender({ to: 1, wait: 0 });
  expect(loop).toHaveBeenCalledTimes(1);
  expect(result.current).toBe(value);

  rerender({ to: 2, wait: 0 });
  rerender({ to: 2, wait: 500 });
  // One start at mount, one for the new `to` and one for the new `wait`.
  expect(loop).toHaveBeenCalledTimes(3);
});
