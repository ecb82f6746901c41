import { categoriesListed, categoriesShelved } from '@/features/admin/catalogue/rules/categories';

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
