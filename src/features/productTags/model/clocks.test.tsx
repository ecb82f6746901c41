import { act, renderHook } from '@testing-library/react-native';

import { A_DAY } from '@/core/format/dates';
import { translate } from '@/core/format/translation';
import { useClockAt } from '@/design/live/useClockAt';
import { LiveProvider } from '@/design/live/useLive';
import { RowKey } from '@/design/rows/useRowKey';
import { useCountdown } from '@/features/productTags/model/useCountdown';
import { useCountsDown } from '@/features/productTags/model/useCountsDown';
import { countdown, dealClockLabel, OFFER_CLOCK_WINDOW } from '@/features/productTags/rules/offerClocks';

const START = Date.parse('2026-03-01T15:00:00.400Z');
const after = (span: number) => new Date(START + span).toISOString();
const pass = (span: number) => act(() => jest.advanceTimersByTime(span));

beforeEach(() => jest.useFakeTimers({ now: START }));
afterEach(() => jest.useRealTimers());

test('a clock for a time beyond the longest possible timer changes then, and not before', () => {
  const { result } = renderHook(() => useClockAt([after(60 * A_DAY), null, 'pronto', after(40 * A_DAY), after(-1)]));
  pass(40 * A_DAY - 1);
  expect(result.current).toBe(START);
  pass(1);
  expect(result.current).toBe(START + 40 * A_DAY);
  pass(20 * A_DAY);
  expect([result.current, jest.getTimerCount()]).toEqual([START + 60 * A_DAY, 0]);
});

test('a countdown starts when its window opens, ticks on whole seconds and ends with the offer', () => {
  const end = after(40 * A_DAY);
  const { result } = renderHook(() => ({
    ...useCountdown(end, OFFER_CLOCK_WINDOW),
    counts: useCountsDown(end, OFFER_CLOCK_WINDOW),
  }));
  pass(33 * A_DAY - 1);
  expect(result.current).toEqual({ ticking: false, left: null, counts: false });
  pass(1);
  expect(result.current).toMatchObject({ left: { hours: '168', minutes: '00', seconds: '00' }, counts: true });
  pass(600);
  expect(result.current.left).toEqual({ hours: '167', minutes: '59', seconds: '59' });
  pass(7 * A_DAY); // in one go, which is one tick
  pass(1000);
  expect(result.current).toEqual({ ticking: false, left: null, counts: false });
  expect(jest.getTimerCount()).toBe(0);
});

test('a hidden countdown stops, and is right again a second after it is shown', () => {
  let live = true;
  const { result, rerender } = renderHook(() => useCountdown(after(60_000)), {
    wrapper: ({ children }) => <LiveProvider value={live}>{children}</LiveProvider>,
  });
  live = false;
  rerender({});
  pass(30_000);
  expect([result.current.left?.seconds, jest.getTimerCount()]).toEqual(['00', 0]);
  live = true;
  rerender({});
  pass(1000);
  expect(result.current.left?.seconds).toBe('29');
});

test("a row that is reused counts from now, not from when its last item's clock stood still", () => {
  let [row, end]: [string, string | null] = ['lamp', null];
  const { result, rerender } = renderHook(() => useCountdown(end), {
    wrapper: ({ children }) => <RowKey value={row}>{children}</RowKey>,
  });
  pass(600_000);
  [row, end] = ['vase', after(3_600_000)];
  rerender({});
  expect(result.current.left).toEqual({ hours: '00', minutes: '50', seconds: '00' });
});

test('a clock ends if the phone slept through its time, and runs again if the phone’s time is set back', () => {
  const clock = renderHook(() => useClockAt([after(A_DAY)]));
  const { result } = renderHook(() => useCountdown(after(A_DAY), OFFER_CLOCK_WINDOW));
  jest.setSystemTime(START - 3_600_000);
  pass(1000);
  expect(result.current.left?.hours).toBe('24');
  pass(1000);
  expect(result.current.left?.seconds).toBe('58');
  jest.setSystemTime(START + A_DAY);
  pass(60_000);
  expect([clock.result.current >= START + A_DAY, result.current.ticking]).toEqual([true, false]);
});

test.each([
  [A_DAY, '1 d 00:00:00'],
  [7 * A_DAY - 1000, '6 d 23:59:59'],
  [9 * 3_600_000 + 8 * 60_000 + 7999, '09:08:07'],
  [999, '00:00:00'],
])('%i ms before the end the clock reads %s', (left, text) => {
  const figures = countdown(after(left), START)!;
  expect(dealClockLabel(translate, figures, true)).toBe(text);
  expect(dealClockLabel(translate, figures, false)).toBe(`Termina en ${text}`);
});

test('there is no countdown without a time in the future', () => {
  for (const end of [null, undefined, '', 'pronto', after(0)]) expect(countdown(end, START)).toBeNull();
});
