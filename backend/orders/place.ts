import { randomInt, randomUUID } from 'node:crypto';

import type { OrderPayer } from '../../src/api/types/orderPayer';
import { moveStock } from '../books/stock';
import { keepCart } from '../cart/cart';
import { freeShippingFor } from '../cart/perks';
import type { Db } from '../db';
import type { User } from '../people';
import { announce, announceWindow, type Part, type PlacedOrder } from './order';
import type { Quote } from './quote';

type Payment = Pick<PlacedOrder, 'method'> & { paid_by?: OrderPayer };

const FIRST_NUMBER = 10_480;

/** Makes the order: what it holds leaves the shelves and the cart. */
export function place(db: Db, user: User, quote: Quote, id: string, { method, paid_by }: Payment) {
  const { request, lines, door } = quote;
  const order: PlacedOrder = {
    id,
    number: FIRST_NUMBER + db.orders.size,
    user_id: user.id,
    placed_at: db.clock.text(),
    delivery_mode: door ? 'delivery' : 'pickup',
    is_immediate: request.is_immediate ?? false,
    delivery_date: quote.delivery_date,
    delivery_window: request.delivery_window ?? 'midday',
    door,
    pin: door && String(randomInt(1000, 10_000)),
    discount: quote.discount,
    shipping: quote.shipping,
    coupon_code: request.coupon_code ?? null,
    billing: request.billing ?? { kind: 'final_consumer' },
    invoice_number: null,
    method,
    paid_by: paid_by ?? null,
    refunds: [],
    courier_id: null,
    taken_at: null,
    failure: null,
    decision_due_at: null,
    parts: partsOf(lines),
  };

  const perk = door && freeShippingFor(db, user);
  if (perk) perk.uses += 1;
  const coupon = [...db.coupons.values()].find(({ code }) => code === order.coupon_code);
  if (coupon) coupon.uses += 1;
  const left = new Map(db.carts.get(user.id));
  for (const { product, variant, quantity } of lines) {
    moveStock(db, variant, -quantity, 'sale');
    product.sold += quantity;
    left.delete(variant.id);
  }
  db.orders.set(id, order);
  keepCart(db, user, left);
  announceWindow(db, order);
  announce(db, order);
  return order;
}

function partsOf(lines: Quote['lines']): Part[] {
  const stores = [...new Set(lines.map(({ product }) => product.vendor_id))];
  return stores.map((vendor_id) => ({
    id: randomUUID(),
    vendor_id,
    status: 'pending',
    items: lines
      .filter(({ product }) => product.vendor_id === vendor_id)
      .map(({ product, variant, quantity, price }) => ({
        id: randomUUID(),
        variant_id: variant.id,
        product_id: product.id,
        product_name: product.name,
        product_slug: product.slug,
        variant_name: variant.name,
        picture: variant.picture ?? product.pictures[0] ?? null,
        price,
        quantity,
      })),
    received_at: null,
    ready_at: null,
    picked_up_at: null,
    delivered_at: null,
    cancelled_at: null,
    cancel_detail: null,
    package_photos: [],
  }));
}
