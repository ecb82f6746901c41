import { act, renderHook } from '@testing-library/react-native';

import { awaitLanding, settleLanding, useCartLandings, useLandedValue } from '@/features/cart/model/landings';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function renderCount() {
  return renderHook(({ count }: { count: number }) => ({ shown: useLandedValue(count), landings: useCartLandings() }), {
    initialProps: { count: 1 },
  });
}

test('a figure changes when the photo lands, also if two were expected', () => {
  const { result, rerender } = renderCount();
  const { landings } = result.current;
  act(() => {
    awaitLanding(1000);
    jest.advanceTimersByTime(900);
    awaitLanding(1000);
    jest.advanceTimersByTime(900);
  });
  rerender({ count: 3 });
  expect(result.current).toEqual({ shown: 1, landings });
  act(() => settleLanding(true));
  expect(result.current).toEqual({ shown: 3, landings: landings + 1 });
});

test('a figure changes after a while if no photo lands', () => {
  const { result, rerender } = renderCount();
  const { landings } = result.current;
  act(() => awaitLanding(1000));
  rerender({ count: 2 });
  act(() => jest.advanceTimersByTime(1000));
  expect(result.current).toEqual({ shown: 2, landings });
});
