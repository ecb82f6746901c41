import { dayHolds, doorSwings, draftFrom, weekFrom, withAnotherSpan } from '@/features/vendor/store/rules/weeklyHours';

const row = (weekday: number, opens_at: string, closes_at: string) => ({ weekday, opens_at, closes_at });

test('a week comes back sorted, without seconds and with two spans a day at most', () => {
  const draft = draftFrom([
    row(1, '15:00:00', '19:00:00'),
    row(1, '20:00:00', '21:00:00'),
    row(1, '09:00:00', '13:00:00'),
    row(6, '10:00', '12:00'),
  ]);
  expect(weekFrom(draft)).toEqual([row(1, '09:00', '13:00'), row(1, '15:00', '19:00'), row(6, '10:00', '12:00')]);
  expect(draft[0]).toEqual({ open: false, spans: [{ opens: '09:00', closes: '19:00' }] });
});

test.each([
  ['09:00-13:00 13:00-19:00', true],
  ['14:00-18:00 09:00-13:00', true],
  ['09:00-13:00 12:59-19:00', false],
  ['19:00-09:00', false],
  ['10:00-10:00', false],
  ['9:00-13:00', false],
  ['09:00-24:00', false],
  ['09:00-13:00 -', false],
  ['08:00-09:00 10:00-11:00 12:00-13:00', false],
])('open %s: %s', (text, holds) => {
  const spans = text.split(' ').map((span) => {
    const [opens = '', closes = ''] = span.split('-');
    return { opens, closes };
  });
  expect(dayHolds({ open: true, spans })).toBe(holds);
  expect(dayHolds({ open: false, spans })).toBe(true);
});

test('only an open day with one span takes another', () => {
  const spans = [{ opens: '09:00', closes: '13:00' }];
  const two = withAnotherSpan({ open: true, spans });
  expect(two.spans).toHaveLength(2);
  expect(withAnotherSpan(two)).toBe(two);
  expect(withAnotherSpan({ open: false, spans }).spans).toHaveLength(1);
});

test.each([
  [true, null, true],
  [false, '2026-07-30T10:00:00Z', true],
  [false, '2026-07-30T08:00:00Z', false],
  [false, null, false],
])('a store open %s, closed early until %s', (open_now, closed_until, swings) => {
  expect(doorSwings({ open_now, closed_until, opens_at: null }, Date.parse('2026-07-30T09:00:00Z'))).toBe(swings);
});
