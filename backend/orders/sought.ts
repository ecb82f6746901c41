import type { Db } from '../db';
import { nameOf } from '../people';
import { hasAll } from '../words';
import type { PlacedOrder } from './order';

/** Searches the order's number and its customer's name. */
export function isSought(db: Db, order: PlacedOrder, search: string) {
  return hasAll(search, `${order.number} ${nameOf(db, order.user_id) ?? ''}`);
}
