import { promoHref, returnPath, signInHref } from '@/shell/navigation/paths';

test.each([
  ['/orders/7?tab=2', '/orders/7?tab=2'],
  ['//host/x', null],
  ['/\\host', null],
  ['https://host', null],
  ['orders/7', null],
  ['', null],
  [undefined, null],
  ['/sign-in', null],
  ['/sign-in/', null],
  ['/x/../sign-in', null],
  ['/sign-in?next=%2F', null],
])('told to lead back to "%s", the sign-in leads to %s', (told, path) => {
  expect(returnPath(told)).toBe(path);
});

test('signing in from the home needs no return path', () => {
  expect(signInHref('/')).toBe('/sign-in');
});

test('a promotion of an unknown kind has no link', () => {
  expect(promoHref({ to: 'product', slug: 'cafe' })).toBe('/product/cafe');
  expect(promoHref({ to: 'moon', slug: 'cafe' })).toBeNull();
});
