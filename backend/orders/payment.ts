import { randomUUID } from 'node:crypto';

import type { Db } from '../db';
import { Refusal } from '../handler';
import { cents, sum } from '../money';
import { recordEvent, liveParts, priceOf, statusOf, totalsOf, type Item, type PlacedOrder, type Refund } from './order';

export type PaidItem = Item & { paid: number };

/** How much of an order's payment the shop keeps, before any claim. */
export function amountToKeep(order: PlacedOrder) {
  const status = statusOf(order);
  const { total, shipping } = totalsOf(order);
  if (status === 'delivered') return total;
  if (order.method !== 'card') return 0;
  return status !== 'cancelled' ? total : order.given_up ? shipping : 0;
}

/** What was paid, less all refunds, also those not paid out yet. */
export const netPaid = ({ taken, refunds }: PlacedOrder) =>
  taken.card + taken.cash + taken.transfer - sum(refunds, ({ amount }) => amount);

/** The lines of an order with the price paid for them after the discount. */
export function paidItems(order: PlacedOrder) {
  const { products, discount } = totalsOf(order);
  const items = liveParts(order).flatMap((part) => part.items);
  return allocate(products - discount, items, (item) => priceOf([item]));
}

/** Distributes an amount over lines in proportion to their worth. No line gets more than its worth. */
export function allocate<Line extends Item>(amount: number, lines: Line[], worth: (line: Line) => number) {
  const whole = sum(lines, worth);
  const upTo = (end: number) => whole && Math.floor((amount * sum(lines.slice(0, end), worth)) / whole);
  return lines.map((line, at): PaidItem => ({ ...line, paid: upTo(at + 1) - upTo(at) }));
}

/** The amount to collect on delivery, in cash and by transfer. For a delivered order, what was collected. */
export function dueOnDelivery(db: Db, order: PlacedOrder) {
  const due = order.method === 'on_delivery' ? totalsOf(order).total : 0;
  const cash = statusOf(order) === 'delivered' ? order.taken.cash : Math.min(due, cents(db.shop.cash_limit));
  return { due, cash, transfer: due - cash };
}

/** Giving up an order returns what was paid, less the shipping. */
export const refundOfGivingUp = (order: PlacedOrder) => (order.method === 'card' ? netPaid(order) - order.shipping : 0);

export function refund(db: Db, order: PlacedOrder, amount: number, reason: string, settled_at: string | null = null) {
  if (amount <= 0) return;
  order.refunds.push({ id: randomUUID(), amount, reason, created_at: db.clock.text(), settled_at, reference: null });
}

export function settleRefund(db: Db, order: PlacedOrder, owed: Refund, reference: string) {
  if (owed.settled_at) throw new Refusal(409, 'Settled already');
  Object.assign(owed, { settled_at: db.clock.text(), reference });
  recordEvent(db, order, `Reembolso transferido: ${reference}`);
}
