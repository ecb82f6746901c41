import type { MembershipCharge } from '@/api/types/membershipCharge';
import { translate as t } from '@/core/format/translation';
import { barShares, bestBar, insightTrend, insightWindow, labelled } from '@/features/vendor/money/rules/insights';
import { daysLeft, feeInvoiceStep, graceDay, periodLeft } from '@/features/vendor/money/rules/membership';

const march = (day: number, hour = 0) => new Date(2025, 2, day, hour);

test.each([
  [march(1), { days: 9, share: 1, grace: 1 }],
  [march(10, 6), { days: 0, share: 0.25, grace: 1 }],
  [march(11, 23), { days: 0, share: 0, grace: 1 }],
  [march(12), { days: 0, share: 0, grace: 2 }],
  [march(20), { days: 0, share: 0, grace: 3 }],
])('a period of two days that ends on the evening of the 10th, seen at %s', (moment, seen) => {
  const [end, now] = [march(10, 18).toISOString(), moment.getTime()];
  expect({ days: daysLeft(end, now), share: periodLeft(end, 2, now), grace: graceDay(end, 3, now) }).toEqual(seen);
});

test.each([
  [{ document: {}, invoice_number: '1' }, undefined, 'voucher'],
  [{ status: 'rejected' }, true, null],
  [{ courtesy: true }, true, null],
  [{ invoice_number: '1' }, false, null],
  [{}, undefined, null],
  [{}, true, 'issue'],
  [{}, false, 'write'],
])('the invoice of a fee with %j, invoicing being %s', (facts, invoicing, step) => {
  expect(feeInvoiceStep({ status: 'paid', ...facts } as MembershipCharge, invoicing)).toBe(step);
});

test('the chart takes the first of equal bars, none of empty ones, and thins its labels', () => {
  const bars = (...sales: string[]) => sales.map((amount, at) => ({ start: `${at}`, sales: amount, orders: 0 }));
  const labels = (count: number) => [...Array(count).keys()].filter((index) => labelled(index, count));
  expect(bestBar(bars('9.00', '10.00', '10.00'))?.start).toBe('1');
  expect([bestBar(bars('0.00')), barShares(['0.00'])]).toEqual([undefined, [0]]);
  expect([labels(12), labels(31)]).toEqual([
    [0, 2, 4, 6, 8, 10],
    [0, 5, 10, 15, 20, 25, 30],
  ]);
  expect(insightWindow('year', march(9)).until).toBe(new Date(2026, 0).toISOString());
});

test.each([
  [null, /^Sin ventas/, null],
  ['0.00', /^Igual/, true],
  ['-12.50', /^Bajó 12,5/, false],
])('a change of %s', (percent, text, rising) => {
  expect(insightTrend(t, percent)).toEqual({ text: expect.stringMatching(text), rising });
});
