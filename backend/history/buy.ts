import { randomUUID } from 'node:crypto';

import type { Billing } from '../../src/api/types/billing';
import type { DeliveryWindow } from '../../src/api/types/deliveryWindow';
import { activeVariants, priceOf } from '../catalogue/products';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import { checkBilling } from '../orders/billing';
import { place } from '../orders/place';
import { quote } from '../orders/quote';
import type { User } from '../people';

/** The codes of all seeded orders. */
export const SEEDED = { pin: '4821', pickup_code: '7305' };

/** A product's slug, alone or with a quantity. Its first variant is bought. */
export type Good = string | [slug: string, quantity: number];

/** By default an immediate order to the customer's first address, paid on delivery. */
export type Wishes = {
  id?: string;
  pays?: 'onDelivery' | 'card' | 'link';
  window?: DeliveryWindow;
  collects?: boolean;
  coupon?: string;
  /** Whether the invoice names the customer. */
  named?: boolean;
};

const PAYER = { name: 'Marcelo Andrade', email: 'marcelo@varelo.test', phone: '+593995556677' };

/** Places an order without a cart, for scenes and tests. Prices and checks are the same as for any order. */
export function buy(db: Db, customer: User, goods: Good[], wishes: Wishes = {}) {
  const { id = randomUUID(), pays = 'onDelivery', window, collects, coupon, named } = wishes;
  const lines = goods.map((good) => {
    const [slug, quantity] = typeof good === 'string' ? [good, 1] : good;
    const product = db.products.get(fixedId(slug)) ?? [...db.products.values()].find((one) => one.slug === slug)!;
    const variant = activeVariants(product)[0]!;
    return { product, variant, quantity, ...priceOf(variant, db.clock.now()) };
  });
  const method = pays === 'onDelivery' ? 'on_delivery' : 'card';
  const billing: Billing | undefined = named
    ? { kind: 'cedula', number: '1712345678', name: customer.full_name }
    : undefined;
  const [address_id] = db.addresses.get(customer.id)?.keys() ?? [];
  const when = { is_immediate: !window, delivery_window: window };
  const where = collects ? ({ delivery_mode: 'pickup' } as const) : { address_id };

  const wanted = quote(
    db,
    customer,
    { ...when, ...where, payment_method: method, coupon_code: coupon, billing },
    lines,
  );
  checkBilling(db, billing, wanted.total);
  const order = place(db, customer, wanted, id, { method, ...(pays === 'link' && { paid_by: PAYER }) });
  order.pin &&= SEEDED.pin;
  for (const part of order.parts) part.pickup_code = SEEDED.pickup_code;
  return order;
}
