import { act, renderHook } from '@testing-library/react-native';

import type { Product } from '@/api/types/product';
import { translate } from '@/core/format/translation';
import { useVariantPurchase } from '@/features/buying/model/useVariantPurchase';
import { addToCartLabel } from '@/features/buying/rules/variants';

const variant = (id: string, stock: number, available = true) => ({
  id,
  stock,
  available,
  price: '12.30',
  currency: 'USD',
});
const product = { stock_left: 5, variants: [variant('gone', 0, false), variant('s', 5), variant('m', 2)] } as Product;

function open(shown = product) {
  return renderHook(({ held }: { held: number }) => useVariantPurchase(shown, (id) => (id === 's' ? held : 0)), {
    initialProps: { held: 0 },
  });
}

test('the quantity is limited by the stock that the cart leaves, and returns when the cart has fewer', () => {
  const { result, rerender } = open();
  expect(result.current).toMatchObject({ chosen: { id: 's' }, room: 5, quantity: 1, left: 4, allTaken: false });
  act(() => result.current.setQuantity(9));
  expect(result.current).toMatchObject({ quantity: 5, left: 0, allTaken: true, total: '61.50' });
  rerender({ held: 3 });
  expect(result.current).toMatchObject({ room: 2, quantity: 2, stepper: { value: 2, max: 2 } });
  rerender({ held: 5 });
  expect(result.current).toMatchObject({ room: 0, quantity: 1, left: undefined, allTaken: false, stepper: { max: 1 } });
  expect(addToCartLabel(translate, result.current)).toBe('Agregar al carrito');
  rerender({ held: 0 });
  expect(addToCartLabel(translate, result.current)).toBe('Agregar al carrito • $61,50');
});

test('another variant starts with one unit, and a sold-out one is never chosen', () => {
  const { result } = open();
  act(() => result.current.setQuantity(2));
  act(() => result.current.pick('m'));
  expect(result.current).toMatchObject({ chosen: { id: 'm' }, quantity: 1 });
  act(() => result.current.pick('gone'));
  expect(result.current.chosen?.id).toBe('s');
});

test('a product opens with the variant whose price its card shows', () => {
  const variants = [variant('s', 5), { ...variant('m', 2), price: '9.90' }];
  expect(open({ variants } as Product).result.current.chosen?.id).toBe('m');
});
