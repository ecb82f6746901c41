import { act, renderHook } from '@testing-library/react-native';

import { translate } from '@/core/format/translation';
import { pageSteps, periodWindow, useDayRange, useListFilters, usePageKept } from '@/core/listFilters';

const day = (year: number, month: number, date: number) => new Date(year, month - 1, date).toISOString();
const sunday = new Date(2024, 11, 29, 23, 30);

test.each([
  ['today', sunday, day(2024, 12, 29), day(2024, 12, 30)],
  ['week', sunday, day(2024, 12, 23), day(2024, 12, 30)],
  ['week', new Date(2024, 11, 30), day(2024, 12, 30), day(2025, 1, 6)],
  ['month', sunday, day(2024, 12, 1), day(2025, 1, 1)],
  ['all', sunday, '1970-01-01T00:00:00.000Z', day(2024, 12, 30)],
] as const)('"%s" seen on %s', (period, now, since, until) => {
  expect(periodWindow(period, now)).toEqual({ since, until });
});

test.each([
  ['2024-02-29', '2024-02-29', { since: day(2024, 2, 29), until: day(2024, 3, 1) }],
  ['', '2024-12-31', { until: day(2025, 1, 1) }],
  ['2024-03-02', '2024-03-01', {}],
  ['2024-3-01', '', {}],
  ['2024-02-30', '', {}],
])('the days from "%s" to "%s" narrow a list to %j', (from, to, window) => {
  const { result } = renderHook(() => useDayRange(undefined, { from, to }));
  expect(result.current.window).toEqual(window);
});

test('searching or filtering a list goes to its first page', () => {
  const { result } = renderHook(() => useListFilters());
  act(() => result.current.setPage(3));
  act(() => {
    result.current.searchFor(' tren ');
    result.current.filterBy('open');
  });
  expect(result.current.params).toEqual({ page: 1, per_page: 20, search: 'tren', status: 'open' });

  act(() => result.current.setPage(2));
  act(() => result.current.searchFor('  '));
  expect(result.current.params).toEqual({ page: 1, per_page: 20, status: 'open' });
});

test('a list that gets shorter goes to its last page', () => {
  expect(pageSteps(translate, 1, 0, jest.fn())).toMatchObject({ label: '1 de 1', canBack: false, canForward: false });

  const setPage = jest.fn();
  const { rerender } = renderHook(({ pages }: { pages?: number }) => usePageKept(5, pages, setPage), {
    initialProps: {},
  });
  expect(setPage).not.toHaveBeenCalled();
  rerender({ pages: 3 });
  expect(setPage).toHaveBeenLastCalledWith(3);
  rerender({ pages: 0 });
  expect(setPage).toHaveBeenLastCalledWith(1);
});
