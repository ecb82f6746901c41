import { couponOff } from '@/features/cart/rules/couponOff';

test.each([
  ['percentage', '10.00', 12.25, 1.22], // halves go to the even cent, as the backend rounds them
  ['percentage', '10.00', 12.35, 1.24],
  ['percentage', '33.33', 10, 3.33],
  ['fixed', '20.00', 15, 15],
  ['fixed', '5.00', 9.99, null],
] as const)('a %s coupon of %s takes off a purchase of %d: %p', (type, value, total, off) => {
  expect(couponOff({ type, value, min_purchase: '10.00' }, total)).toBe(off);
});
