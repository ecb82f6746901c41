import { categoriesListed, categoriesShelved } from '@/features/admin/catalogue/rules/categories';
import { typedMovement } from '@/features/admin/catalogue/rules/stock';
import { soldOutOnSale } from '@/features/vendor/catalogue/rules/products';
import { slugFollowingName, slugOf, slugTyped } from '@/features/vendor/catalogue/rules/slugs';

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

test('categories are ordered by the value of their margin, and on the shelf by place and then name', () => {
  const rows = [
    { name: 'Ropa', slug: 'ropa', commission_pct: '12.50', product_count: 1, position: 1 },
    { name: 'Útiles', slug: 'papeleria', commission_pct: '9.50', product_count: 2, position: 0 },
    { name: 'Árboles', slug: 'plantas', commission_pct: '100', product_count: 3, position: 1 },
  ];
  const names = (list: typeof rows) => list.map(({ name }) => name);
  expect(names(categoriesListed(rows, '  ', 'commission_pct', 'asc'))).toEqual(['Útiles', 'Ropa', 'Árboles']);
  expect(names(categoriesListed(rows, ' PA', 'name', 'desc'))).toEqual(['Útiles', 'Ropa']);
  expect(names(categoriesShelved(rows))).toEqual(['Útiles', 'Árboles', 'Ropa']);
});

test.each([
  ['-12a', '-12'],
  [' -', '-'],
  ['12-3', '123'],
])('the movement typed as "%s" reads "%s"', (text, kept) => {
  expect(typedMovement(text)).toBe(kept);
});
