import type { Db } from '../db';
import { nameOf } from '../people';
import { matches, wordsOf } from '../words';
import type { PlacedOrder } from './order';

/** By its number or its customer's name. */
export function isSought(db: Db, order: PlacedOrder, search: string) {
  const words = wordsOf(search);
  return matches(words, `${order.number} ${nameOf(db, order.user_id) ?? ''}`) === words.length;
}
