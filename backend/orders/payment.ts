import { randomUUID } from 'node:crypto';

import type { Db } from '../db';
import { Refusal } from '../handler';
import { cents, sum } from '../money';
import { happened, statusOf, totalsOf, type PlacedOrder, type Refund } from './order';

/** What the shop may keep of an order's payment, before any claim. */
export function worthOf(order: PlacedOrder) {
  const status = statusOf(order);
  const { total, shipping } = totalsOf(order);
  if (status === 'delivered') return total;
  if (order.method !== 'card') return 0;
  return status !== 'cancelled' ? total : order.given_up ? shipping : 0;
}

/** What was taken, less all that is given back or owed back. */
export const leftOf = ({ taken, refunds }: PlacedOrder) =>
  taken.card + taken.cash + taken.transfer - sum(refunds, ({ amount }) => amount);

/** What is due at the door, and how it is split; a delivered order shows what was really taken. */
export function atTheDoor(db: Db, order: PlacedOrder) {
  const due = order.method === 'on_delivery' ? totalsOf(order).total : 0;
  const cash = statusOf(order) === 'delivered' ? order.taken.cash : Math.min(due, cents(db.shop.cash_limit));
  return { due, cash, transfer: due - cash };
}

/** Giving up returns what was paid, less the shipping. */
export const refundOfGivingUp = (order: PlacedOrder) => (order.method === 'card' ? leftOf(order) - order.shipping : 0);

export function refund(db: Db, order: PlacedOrder, amount: number, reason: string, settled_at: string | null = null) {
  if (amount <= 0) return;
  order.refunds.push({ id: randomUUID(), amount, reason, created_at: db.clock.text(), settled_at, reference: null });
}

export function settleRefund(db: Db, order: PlacedOrder, owed: Refund, reference: string) {
  if (owed.settled_at) throw new Refusal(409, 'Settled already');
  Object.assign(owed, { settled_at: db.clock.text(), reference });
  happened(db, order, `Reembolso transferido: ${reference}`);
}
