import { refundFits } from '@/features/orders/rules/refundFits';

test.each([
  ['12.50', true],
  ['9', true],
  ['12.51', false],
  ['0', false],
  ['', false],
  ['.', false],
  ['1.2.3', false],
])('"%s" of 12.50', (text, fits) => {
  expect(refundFits(text, '12.50')).toBe(fits);
});
