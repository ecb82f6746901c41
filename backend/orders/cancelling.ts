import { dropStops } from '../books/routes';
import { restock } from '../books/stock';
import { announceWindow } from '../config/areas';
import type { Db } from '../db';
import { Refusal } from '../handler';
import { addCoins } from '../rewards/wheel';
import { scheduleCollection } from './delivery';
import {
  announce,
  recordEvent,
  isAtStore,
  isCancelled,
  liveParts,
  type Cancellation,
  type Part,
  type PlacedOrder,
} from './order';
import { netPaid, refund, amountToKeep } from './payment';

type Why = Omit<Cancellation, 'note'> & { note?: string | null };

/**
 * Stores and staff can cancel a part until it leaves its store; customers only an unpacked part that is paid on
 * delivery and has no courier.
 */
export function canCancel(order: PlacedOrder, part: Part, by: Cancellation['by']) {
  if (!isAtStore(order, part)) return false;
  return by !== 'customer' || (!order.courier_id && part.status === 'pending' && order.method === 'on_delivery');
}

export const canCancelAll = (order: PlacedOrder, by: Cancellation['by']) =>
  !isCancelled(order) && liveParts(order).every((part) => canCancel(order, part, by));

/** Cancels parts. What was paid for them by card has to be refunded. */
export function cancelParts(db: Db, order: PlacedOrder, parts: Part[], why: Why) {
  if (!parts.length || !parts.every((part) => canCancel(order, part, why.by)))
    throw new Refusal(409, 'Too late to cancel');
  cancel(db, order, parts, why);
}

export function keepRemainder(db: Db, order: PlacedOrder) {
  if (!order.decision_due_at) throw new Refusal(409, 'Nothing left to decide');
  order.decision_due_at = null;
  announce(db, order);
}

export function dropRemainder(db: Db, order: PlacedOrder) {
  if (!order.decision_due_at) throw new Refusal(409, 'Nothing left to decide');
  cancel(db, order, liveParts(order), { by: 'customer', reason: 'Faltaba una parte' });
}

/** Gives up an order after a failed delivery. With a note, the staff do it. */
export function giveUp(db: Db, order: PlacedOrder, note: string | null = null) {
  if (!order.failure) throw new Refusal(409, 'Nothing left to decide');
  order.given_up = true;
  cancel(db, order, liveParts(order), { by: note ? 'staff' : 'customer', reason: 'Entrega fallida', note });
}

function cancel(db: Db, order: PlacedOrder, parts: Part[], { by, reason, note = null }: Why) {
  for (const part of parts) {
    Object.assign(part, { status: 'cancelled', cancelled_at: db.clock.text(), cancellation: { by, reason, note } });
    for (const item of part.items) {
      restock(db, item, 'cancellation', { note: `Pedido #${order.number}` });
      const product = db.products.get(item.product_id);
      if (product) product.sold -= item.quantity;
    }
  }
  if (isCancelled(order)) release(db, order);
  refund(db, order, netPaid(order) - amountToKeep(order), reason);
  dropStops(db, order);
  scheduleCollection(db, order);
  recordEvent(db, order, note ? `${reason}: ${note}` : reason);
}

/** Returns the coupon, the perk and the coins, and frees the delivery window. */
function release(db: Db, order: PlacedOrder) {
  Object.assign(order, { failure: null, decision_due_at: null });
  for (const used of [db.coupons.get(order.coupon_id ?? ''), db.perks.get(order.perk_id ?? '')])
    if (used) used.uses -= 1;
  addCoins(db, order.user_id, order.coins);
  announceWindow(db, order);
  db.signal(order.user_id, { entity: 'cart', id: order.user_id });
}
