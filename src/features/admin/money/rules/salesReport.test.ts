import { dayIncome } from '@/features/admin/money/rules/salesReport';

test("a day's income is the margin on our own goods and what other stores leave us", () => {
  expect(dayIncome({ margin: '1.10', commission: '2.20' })).toBeCloseTo(3.3);
});
