import {
  rankingAtTheEnd,
  rankingLabel,
  rankingParams,
  rankSellers,
  stepRanking,
} from '@/features/admin/money/rules/ranking';

const at = (year: number, month: number) => ({ year, month });

test.each([
  ['month', at(2024, 1), -1, at(2023, 12)],
  ['month', at(2023, 12), 1, at(2024, 1)],
  ['year', at(2023, 5), 1, at(2024, 5)],
] as const)('a %s from %j by %i', (period, cursor, steps, reached) => {
  expect(stepRanking(period, cursor, steps)).toEqual(reached);
});

test.each([
  ['month', at(2024, 4), false],
  ['month', at(2023, 5), false],
  ['month', at(2024, 5), true],
  ['month', at(2024, 11), true],
  ['year', at(2024, 1), true],
  ['year', at(2023, 12), false],
] as const)('in May 2024, the %s of %j is the last: %s', (period, cursor, last) => {
  expect(rankingAtTheEnd(period, cursor, new Date(2024, 4, 15))).toBe(last);
});

test.each([
  ['day', null, {}],
  ['month', 'Mayo de 2024', at(2024, 5)],
  ['year', '2024', { year: 2024 }],
] as const)('a %s is headed %s and asked for by %j', (period, label, query) => {
  expect(rankingLabel(period, at(2024, 5))).toBe(label);
  expect(rankingParams(period, at(2024, 5))).toEqual({ period, ...query });
});

test('sales rank as numbers, not as texts, and equal ones keep their order', () => {
  const [few, dear, cheap] = [
    { units: 5, sales: '9.00' },
    { units: 9, sales: '100.00' },
    { units: 5, sales: '20.00' },
  ] as const;
  const given = [few, dear, cheap];
  expect(rankSellers(given, 'units')).toEqual([dear, few, cheap]);
  expect(rankSellers(given, 'sales')).toEqual([dear, cheap, few]);
  expect(given).toEqual([few, dear, cheap]);
});
