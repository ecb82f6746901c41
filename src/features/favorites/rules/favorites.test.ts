import { translate } from '@/core/format/translation';
import { favoritesSummary } from '@/features/favorites/rules/favorites';

test('the summary counts the favourites in stock', () => {
  const favorite = (priceFrom: string, inStock = true) => ({ priceFrom, inStock, currency: 'USD' });
  expect(favoritesSummary(translate, [favorite('9.00', false)])).toBe('Ninguno tiene stock en este momento');
  expect(favoritesSummary(translate, [favorite('9.00', false), favorite('1.10')])).toBe('1 disponible ahora • $1,10');
  expect(favoritesSummary(translate, [favorite('1.10'), favorite('2.25')])).toBe(
    '2 disponibles ahora • todo junto $3,35',
  );
});
