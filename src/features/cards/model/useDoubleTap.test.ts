import { renderHook } from '@testing-library/react-native';

import { useDoubleTap } from '@/features/cards/model/useDoubleTap';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  [200, ['double']],
  [300, ['single', 'single']],
])('taps %i ms apart', (gap, done) => {
  const actions: string[] = [];
  const { result, unmount } = renderHook(() =>
    useDoubleTap(
      () => actions.push('double'),
      () => actions.push('single'),
    ),
  );
  result.current();
  jest.advanceTimersByTime(gap);
  result.current();
  jest.advanceTimersByTime(1000);
  expect(actions).toEqual(done);

  result.current();
  unmount();
  jest.advanceTimersByTime(1000);
  expect(actions).toEqual(done);
});
