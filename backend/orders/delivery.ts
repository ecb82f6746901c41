import { invoiceOnArrival } from '../books/invoices';
import { signalStaff } from '../books/signals';
import { HOUR } from '../clock';
import type { Db } from '../db';
import { recordEvent, liveParts, type PlacedOrder } from './order';
import { dueOnDelivery } from './payment';
import { dueAt } from './windows';

const COLLECTED_AFTER = HOUR;

/** Marks an order as delivered and records the money that was collected. */
export function markDelivered(db: Db, order: PlacedOrder, { cash, transfer }: { cash: number; transfer: number }) {
  Object.assign(order.taken, { cash, transfer });
  order.decision_due_at = null;
  const delivered_at = db.clock.text();
  for (const part of liveParts(order)) {
    Object.assign(part, { status: 'delivered', delivered_at });
    signalStaff(db, 'admin_settlements', part.vendor_id);
  }
  invoiceOnArrival(db, order);
  recordEvent(db, order);
}

export function isReadyToCollect(order: PlacedOrder) {
  const live = liveParts(order);
  return !order.address && live.length > 0 && live.every(({ status }) => status === 'ready');
}

/**
 * Nobody reports that a customer has collected an order: it counts as delivered an hour after it is ready, or after its
 * window begins if that is later.
 */
export function scheduleCollection(db: Db, order: PlacedOrder) {
  if (!isReadyToCollect(order)) return;
  const untilWindow = Math.max(0, dueAt(db, order) - db.clock.now());
  db.clock.after(
    untilWindow + COLLECTED_AFTER,
    () => isReadyToCollect(order) && markDelivered(db, order, dueOnDelivery(db, order)),
  );
}
