import { amountOf, priceOf, typedAmount } from '@/core/format/typedMoney';

test.each([
  ['1250,5', '1250.5'],
  ['$ 1250.50', '1250.50'],
  ['0', '0'],
  ['1.250', null],
  ['1,250', null],
  ['1.250,50', null],
  ['6,255', null],
  ['', null],
])('%j typed as money is %j', (text, amount) => {
  const typed = typedAmount(text);
  expect([amountOf(typed), priceOf(typed)]).toEqual([amount, amount === '0' ? null : amount]);
});
