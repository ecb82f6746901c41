import { randomInt, randomUUID } from 'node:crypto';

import type { OrderPayer } from '../../src/api/types/orderPayer';
import { moveStock } from '../books/stock';
import { marginsOf, OWN_STORE, vatOf } from '../books/terms';
import { keepCart, type CartLine } from '../cart/cart';
import { announceWindow } from '../config/areas';
import type { Db } from '../db';
import type { User } from '../people';
import { addCoins } from '../rewards/wheel';
import { goodsOf, recordEvent, type Item, type Part, type PlacedOrder } from './order';
import type { Quote } from './quote';

type Payment = Pick<PlacedOrder, 'method'> & { paid_by?: OrderPayer };

const FIRST_NUMBER = 10_480;

/** Places an order, and takes its goods out of the stock and the cart. */
export function place(db: Db, user: User, quote: Quote, id: string, { method, paid_by }: Payment) {
  const { request, lines, address, coupon, perk } = quote;
  const order: PlacedOrder = {
    id,
    number: FIRST_NUMBER + db.orders.size,
    user_id: user.id,
    placed_at: db.clock.text(),
    delivery_mode: address ? 'delivery' : 'pickup',
    is_immediate: request.is_immediate ?? false,
    delivery_date: quote.delivery_date,
    delivery_window: request.delivery_window ?? 'midday',
    address,
    pin: address && fourDigits(),
    discount: quote.discount,
    shipping: quote.shipping,
    coupon_id: coupon?.id ?? null,
    perk_id: perk?.checkout_perk_id ?? null,
    coins: quote.coins,
    billing: request.billing ?? { kind: 'final_consumer' },
    invoice_by_hand: null,
    method,
    paid_by: paid_by ?? null,
    taken: { card: method === 'card' ? quote.total : 0, cash: 0, transfer: 0 },
    refunds: [],
    courier_id: null,
    taken_at: null,
    failure: null,
    given_up: false,
    decision_due_at: null,
    parts: partsOf(db, lines),
    events: [],
  };

  for (const used of [coupon, perk]) if (used) used.uses += 1;
  addCoins(db, user.id, -quote.coins);
  const left = new Map(db.carts.get(user.id));
  for (const { product, variant, quantity } of lines) {
    moveStock(db, variant, -quantity, 'sale', { note: `Pedido #${order.number}` });
    product.sold += quantity;
    left.delete(variant.id);
  }
  db.orders.set(id, order);
  keepCart(db, user, left);
  announceWindow(db, order);
  recordEvent(db, order);
  return order;
}

function partsOf(db: Db, lines: CartLine[]): Part[] {
  const stores = [...new Set(lines.map(({ product }) => product.vendor_id))];
  return stores.map((vendor_id) => ({
    id: randomUUID(),
    vendor_id,
    status: 'pending',
    items: lines.filter(({ product }) => product.vendor_id === vendor_id).map((line) => itemOf(db, line)),
    pickup_code: fourDigits(),
    received_at: null,
    ready_at: null,
    picked_up_at: null,
    delivered_at: null,
    cancelled_at: null,
    cancellation: null,
    package_photos: [],
    from_warehouse: false,
    invoice_number: null,
    invoiced_at: null,
  }));
}

function itemOf(db: Db, line: CartLine): Item {
  const { product, variant } = line;
  return {
    product_slug: product.slug,
    picture: variant.picture ?? product.pictures[0] ?? null,
    cost: product.vendor_id === OWN_STORE ? variant.cost : null,
    ...goodsOf(randomUUID(), line, vatOf(db, product)),
    ...marginsOf(db, product),
  };
}

const fourDigits = () => String(randomInt(1000, 10_000));
