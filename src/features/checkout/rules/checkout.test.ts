import type { CartLine } from '@/api/cartGateway';
import { translate as t } from '@/core/format/translation';
import { ApiError } from '@/core/server/transport';
import { cartAmounts, cashAtTheDoor } from '@/features/cart/rules/checkoutAmounts';
import { cartPart, summaryGroups } from '@/features/cart/rules/storeGroups';
import { wantedAgain } from '@/features/cart/rules/wantedAgain';
import { cardFailureKey, cardOutcomeKey, checkoutFailureKey } from '@/features/checkout/rules/checkoutFailures';

test.each([
  [150, '100.00', { cash: '100.00', transfer: '50.00' }],
  ['100.01', '100.00', { cash: '100.00', transfer: '0.01' }],
  ['100.00', '100.00', null],
  ['1.2.3', '100.00', null],
  [150, undefined, null],
])('a total of %s with a cash limit of %s', (total, limit, split) => {
  expect(cashAtTheDoor(total, limit)).toEqual(split);
});

test.each([
  [{}, { shipping: 2.5, total: 12.6, saved: 0.1 }],
  [{ waived: true }, { shipping: 0, total: 10.1, saved: 2.6 }],
  [
    { guestPerk: true, signedOut: true },
    { nudge: true, shipping: 0, total: 10.1, saved: 2.6 },
  ],
  [
    { guestPerk: true, signedOut: true, empty: true, productsTotal: 0, discount: 0 },
    { nudge: false, total: 0, saved: 0 },
  ],
])('a cart with %o', (others, amounts) => {
  const plain = { waived: false, guestPerk: false, signedOut: false, empty: false };
  expect(cartAmounts({ productsTotal: 10.2, discount: 0.1, shippingFlat: '2.50', ...plain, ...others })).toMatchObject(
    amounts,
  );
});

const refused = (status: number, detail: unknown = null) => new ApiError(status, { detail });
const unnamed = { loc: ['body', 'billing'], type: 'billing_unnamed' };

test.each([
  [refused(422, [unnamed]), 'Escribe el número y el nombre para tu factura.'],
  [refused(422, [{ ...unnamed, type: 'string_pattern' }]), 'Revisa los datos de tu factura'],
  [refused(409, 'A delivery needs a phone number the courier can call at the door'), 'Revisa tu teléfono'],
  [refused(409, 'A delivery needs the phone number proven by WhatsApp first'), 'Verifica tu número'],
  [refused(409, [{ loc: ['body'], type: 'phone_missing' }]), 'Revisa tu teléfono'],
  [refused(409, 'Out of stock'), 'Algo de tu pedido ya no está disponible.'],
  [refused(404), 'La dirección o el cupón que elegiste ya no existe.'],
  [refused(422, []), 'Elige una franja de entrega válida.'],
  [refused(503), 'No se pudo confirmar tu pedido.'],
  [new TypeError('Network request failed'), 'No se pudo confirmar tu pedido.'],
])('an order refused with %p is explained', (failure, text) => {
  expect(t(checkoutFailureKey(failure))).toContain(text);
});

test('a gateway that is down is named only for a payment by card', () => {
  expect(cardFailureKey('card', refused(503))).toBe('checkout:failed.card');
  expect([cardFailureKey('card', refused(409)), cardFailureKey('on_delivery', refused(503))]).toEqual([null, null]);
  expect([cardOutcomeKey('declined'), cardOutcomeKey('placed'), cardOutcomeKey('constructor')]).toEqual([
    'checkout:card.declined',
    null,
    null,
  ]);
});

test('the summary has a group for each store, or one group if there is a single store', () => {
  const line = (vendorId: string, price: string) =>
    ({ vendorId, vendorName: vendorId.toUpperCase(), price, quantity: 3 }) as CartLine;
  const lines = [line('sol', '0.10'), line('luna', '1.00'), line('sol', '0.20')];
  const shown = (single: boolean) =>
    summaryGroups(t, cartPart(lines), single).map(({ label, subtotal, lines: own }) => [label, subtotal, own.length]);
  expect(shown(false)).toEqual([
    ['SOL', 0.9, 2],
    ['LUNA', 3, 1],
  ]);
  expect(shown(true)).toEqual([['Productos (9)', 3.9, 3]]);
});

test('buying again takes what was delivered or cancelled, each variant once', () => {
  const part = (status: 'delivered' | 'cancelled' | 'pending', variant_id: string) => ({
    status,
    items: [{ variant_id, quantity: 2 }] as Parameters<typeof wantedAgain>[0][number]['items'],
  });
  expect(wantedAgain([part('delivered', 'a'), part('pending', 'b'), part('cancelled', 'a')])).toEqual([
    { variantId: 'a', quantity: 4 },
  ]);
});
