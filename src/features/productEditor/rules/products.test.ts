import { soldOutOnSale } from '@/features/productEditor/rules/products';
import { slugFollowingName, slugOf, slugTyped } from '@/features/productEditor/rules/slugs';

test.each([
  ['  Café & Té  ', 'cafe-te', 'cafe-te-'],
  ['Ñandú 2000!', 'nandu-2000', 'nandu-2000-'],
  ['Łódź', 'odz', 'odz'],
  ['---', '', ''],
])('"%s" is the slug "%s", and "%s" while it is typed', (text, finished, typed) => {
  expect([slugOf(text), slugTyped(text)]).toEqual([finished, typed]);
});

test.each([
  ['cafe', 'cafe-negro'],
  ['', 'cafe-negro'],
  ['mi-cafe', null],
])('as "Café" becomes "Café negro", the slug "%s" becomes %s', (slug, next) => {
  expect(slugFollowingName('Café', slug, 'Café negro')).toBe(next);
});

test.each([
  [true, [0, 0], true],
  [true, [0, 1], false],
  [true, [], false],
  [false, [0], false],
])('on sale: %s, with stocks %j, is sold out: %s', (active, stocks, soldOut) => {
  expect(soldOutOnSale({ active, variants: stocks.map((stock) => ({ stock })) })).toBe(soldOut);
});
