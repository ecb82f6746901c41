import { invoiceOnArrival } from '../books/invoices';
import { tellStaff } from '../books/tell';
import { HOUR } from '../clock';
import type { Db } from '../db';
import { happened, liveParts, type PlacedOrder } from './order';
import { atTheDoor } from './payment';

const COLLECTED_AFTER = HOUR;

/** Marks an order as delivered and records the money that was collected. */
export function arrive(db: Db, order: PlacedOrder, { cash, transfer }: { cash: number; transfer: number }) {
  Object.assign(order.taken, { cash, transfer });
  order.decision_due_at = null;
  const delivered_at = db.clock.text();
  for (const part of liveParts(order)) {
    Object.assign(part, { status: 'delivered', delivered_at });
    tellStaff(db, 'admin_settlements', part.vendor_id);
  }
  invoiceOnArrival(db, order);
  happened(db, order);
}

export function waitsForCustomer(order: PlacedOrder) {
  const live = liveParts(order);
  return !order.door && live.length > 0 && live.every(({ status }) => status === 'ready');
}

/** Nobody reports that a customer has collected an order, so it happens after an hour. */
export function awaitCustomer(db: Db, order: PlacedOrder) {
  if (waitsForCustomer(order))
    db.clock.after(COLLECTED_AFTER, () => waitsForCustomer(order) && arrive(db, order, atTheDoor(db, order)));
}
