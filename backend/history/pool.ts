import { choosable, onSale } from '../catalogue/products';
import { priceOf } from '../catalogue/products';
import { HOUR, MINUTE } from '../clock';
import type { Db } from '../db';
import { cents } from '../money';
import type { Story } from './story';
import { story } from './story';
import { couriers, neighbours, shopper } from './town';

/** What a courier may meet: an order about to be unattended, one above the cash limit, one from the warehouse. */
export function scenes(db: Db) {
  const choose = shopper(db);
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
      goods: () => [choose('market').slug],
      plot: ['packed' as const, 'taken' as const],
    })),
  ];
  return stories.flatMap((one, at) => story({ customer: neighbours[at % neighbours.length]!, ...one }));
}

const aboveTheCashLimit = (db: Db) =>
  onSale(db).findLast((product) => {
    const [variant] = choosable(product);
    return variant && variant.stock > 5 && priceOf(variant, db.clock.now()).price > cents(db.shop.cash_limit);
  })!.slug;
