import { byDay, dayLabel, underDays } from '@/core/format/dayGroups';
import { translate as t } from '@/core/format/translation';

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2026, 6, 30, 9) });
});
afterEach(() => {
  jest.useRealTimers();
});

const at = (day: number, hour: number, minute = 0) => ({
  created_at: new Date(2026, 6, day, hour, minute).toISOString(),
});

test('neighbours of the same local day are grouped, and the order stays', () => {
  const items = [at(31, 1), at(30, 0), at(29, 23, 59), at(29, 0), at(28, 12), at(29, 12)];
  const groups = byDay(items);
  expect(groups.map((group) => [dayLabel(t, group.at), group.items.length])).toEqual([
    ['Hoy', 1],
    ['Hoy', 1],
    ['Ayer', 2],
    [expect.stringContaining('28'), 1],
    ['Ayer', 1],
  ]);
  expect(groups[2]!.items).toEqual([items[2], items[3]]);

  const headed = underDays(t, items, (item) => item.created_at);
  expect(headed.map((group) => [group.heading, group.items.length])).toEqual([
    [expect.stringContaining('31'), 1],
    ['Hoy', 1],
    ['Ayer', 2],
    [expect.stringContaining('28'), 1],
    ['Ayer', 1],
  ]);
});
