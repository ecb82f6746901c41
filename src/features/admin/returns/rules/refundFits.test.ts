import { refundFits } from '@/features/admin/returns/rules/refundFits';

test.each([
  ['1250.50', '1250.50', true],
  ['9', '1250.50', true],
  ['1250.51', '1250.50', false],
  ['1.250', '1250.50', false],
  ['0', '1250.50', false],
  ['', '1250.50', false],
  ['0', '0.00', true],
  ['', '0.00', false],
])('"%s" of %s fits: %s', (text, refundable, fits) => {
  expect(refundFits(text, refundable)).toBe(fits);
});
