import { bannerDestination, isSitePath } from '@/features/catalogue/rules/banners';
import { narrows, storesFound } from '@/features/catalogue/rules/finding';

test.each([
  ['/product/abc?x=1', true],
  ['/apiary', true],
  ['/?wheel=1', true],
  ['//host/x', false],
  ['/\\host', false],
  ['https://host', false],
  ['product/abc', false],
  ['/api', false],
  ['/api?x', false],
  ['/api/orders', false],
  ['/docs/file.PDF#2', false],
])('a banner may lead to %s inside the app: %s', (path, inside) => {
  expect(isSitePath(path)).toBe(inside);
});

test('a banner without an address has no destination', () => {
  expect(bannerDestination({ target: 'url', targetSlug: 'x', targetUrl: null })).toBeNull();
  expect(bannerDestination({ target: 'product', targetSlug: 'cafe', targetUrl: null })).toEqual({
    kind: 'product',
    slug: 'cafe',
  });
});

test('stores are found by name or street, and filters count once something is chosen', () => {
  const stores = [
    { slug: 'zoro', name: 'Café Zoro', pickup_line: null },
    { slug: 'luna', name: 'Luna', pickup_line: 'Calle del Café' },
    { slug: 'sol', name: 'Sol', pickup_line: null },
  ];
  const found = (slug: string | null, search: string) => storesFound(stores, slug, search).map((store) => store.slug);
  expect([found(null, ' CAFE '), found('sol', ''), found('sol', 'cafe')]).toEqual([['zoro', 'luna'], ['sol'], []]);
  expect(narrows({ colors: [], onOffer: false, search: '', sort: undefined })).toBe(false);
  expect(narrows({ minPrice: 0 })).toBe(true);
});
