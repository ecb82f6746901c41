import { priceOf, type Variant } from '../catalogue/products';
import { DAY } from '../clock';
import type { Db } from '../db';
import { refusal } from '../handler';
import { cents } from '../money';

/** A price has to stand for this long before an offer can show it struck through. */
const HAS_TO_STAND = 7 * DAY;

/** The price in cents that an offer made now would show struck through. */
export const strikesOnCut = (db: Db, { price, priced_at }: Variant) =>
  db.clock.now() - Date.parse(priced_at) >= HAS_TO_STAND ? price : null;

export function aboveZero(price: string) {
  if (cents(price) <= 0) throw refusal(422, 'price_zero', 'price');
  return cents(price);
}

/** A lower price becomes an offer if the full price has stood for a week. Otherwise it is the new full price, and a running offer ends. */
export function reprice(db: Db, variant: Variant, price: number) {
  const now = priceOf(variant, db.clock.now());
  if (price === now.price) return;
  const cuts = price < (strikesOnCut(db, variant) ?? 0);
  variant.offer = cuts ? { price, ends_at: now.offer_ends_at } : null;
  if (cuts || price === variant.price) return;
  variant.price = price;
  variant.priced_at = db.clock.text();
}
