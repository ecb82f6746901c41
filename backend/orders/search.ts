import type { Db } from '../db';
import { nameOf } from '../people';
import { matchesSearch } from '../words';
import type { PlacedOrder } from './order';

/** Searches the order's number and its customer's name. */
export function matchesOrder(db: Db, order: PlacedOrder, search: string) {
  return matchesSearch(search, `${order.number} ${nameOf(db, order.user_id) ?? ''}`);
}
