import { reportPosition } from '../books/routes';
import { activeVariants, onSale } from '../catalogue/products';
import { priceOf } from '../catalogue/products';
import { HOUR, MINUTE } from '../clock';
import type { Db } from '../db';
import { amount, cents } from '../money';
import { type PlacedOrder, totalsOf } from '../orders/order';
import { handOver } from '../orders/progress';
import type { Story } from './story';
import { story, WHOLE_WAY } from './story';
import { couriers, neighbours, shopper } from './town';

/** Orders in the pool: one almost too old, one above the cash limit, and one from the warehouse. */
export function scenes(db: Db) {
  const choose = shopper(db);
  const groceries = () => [choose('market').slug];
  const stories: Omit<Story, 'customer'>[] = [
    { ago: 13 * MINUTE, pays: 'card', goods: () => [choose('market').slug, choose('pharmacy').slug] },
    { ago: 6 * MINUTE, named: true, goods: () => [aboveTheCashLimit(db)] },
    {
      ago: 3 * HOUR,
      courier: couriers.bryan,
      goods: () => [choose('pets').slug],
      plot: ['packed', 'taken', 'pickedUp', 'failed', 'sentAgain'],
    },
    ...[20, 18].map((minutes) => ({
      ago: minutes * MINUTE,
      pace: MINUTE,
      window: 'h16' as const,
      courier: couriers.sofia,
      goods: groceries,
      plot: ['packed' as const, 'taken' as const],
    })),
    { ago: 70 * MINUTE, pace: MINUTE, courier: couriers.sofia, goods: groceries, plot: [...WHOLE_WAY] },
    { ago: 65 * MINUTE, pace: MINUTE, courier: couriers.bryan, goods: groceries, plot: ['pickedUp', paidByTransfer] },
    // Sofía's route has a completed delivery and a reported position.
    {
      ago: 22 * MINUTE,
      pace: 6 * MINUTE,
      window: 'h16',
      courier: couriers.sofia,
      goods: groceries,
      plot: ['delivered', reportPositionNear],
    },
  ];
  return stories.flatMap((one, at) => story({ customer: neighbours[at % neighbours.length]!, ...one }));
}

function paidByTransfer(db: Db, order: PlacedOrder) {
  const collected = { cash: '0.00', transfer: amount(totalsOf(order).total), transfer_seen: true };
  handOver(db, order, { pin: order.pin!, collected });
}

const reportPositionNear = (db: Db, { address }: PlacedOrder) =>
  reportPosition(db, couriers.sofia, { latitude: address!.latitude + 0.002, longitude: address!.longitude });

const aboveTheCashLimit = (db: Db) =>
  onSale(db).findLast((product) => {
    const [variant] = activeVariants(product);
    return variant && variant.stock > 5 && priceOf(variant, db.clock.now()).price > cents(db.shop.cash_limit);
  })!.slug;
