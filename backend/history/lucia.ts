/*
 * Gives the first customer a list of orders, each taken as far as its plot goes. Orders that are
 * needed elsewhere have fixed ids in pastOrders. Plans with named goods are constants, while those
 * that depend on the database, for tomorrow's date or the shopper's choice, are built by further.
 * Both kinds go through story, which turns them into scenes.
 */
import { samples } from '../catalogue/samples';
import { DAY, HOUR, MINUTE } from '../clock';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import { liveParts, type PlacedOrder } from '../orders/order';
import { cancelByStore } from '../orders/progress';
import { people } from '../people';
import { addReview } from '../reviews';
import { daysLater, todayOf } from '../zone';
import { story, WHOLE_WAY, type Story } from './story';
import { shopper, type Seller } from './town';

/** The ids of the first customer's orders, by status. */
export const pastOrders = {
  delivered: fixedId('order-delivered'),
  deliveredLongAgo: fixedId('order-delivered-long-ago'),
  cancelled: fixedId('order-cancelled'),
  failed: fixedId('order-failed'),
  onRoute: fixedId('order-on-route'),
  cancellable: fixedId('order-cancellable'),
  tomorrow: fixedId('order-tomorrow'),
  remainder: fixedId('order-remainder'),
  pickup: fixedId('order-pickup'),
  paidByLink: fixedId('order-paid-by-link'),
  claimRejected: fixedId('order-claim-rejected'),
};

type Own = Omit<Story, 'customer'>;

const stories: Own[] = [
  {
    id: pastOrders.deliveredLongAgo,
    ago: 40 * DAY,
    goods: [samples.sizesWithPrices, ['taza-de-ceramica', 2]],
    plot: [...WHOLE_WAY],
  },
  { id: pastOrders.cancelled, ago: 9 * DAY, goods: ['girasoles-5-tallos'], plot: ['customerCancels'] },
  {
    id: pastOrders.delivered,
    ago: 20 * HOUR,
    goods: [samples.plain, ['croissant-de-mantequilla', 2], 'aguacate-fuerte-3-unidades'],
    plot: [...WHOLE_WAY, 17 * HOUR, 'claimed'],
  },
  {
    id: pastOrders.failed,
    ago: 5 * HOUR,
    goods: ['torta-tres-leches-12-porciones'],
    plot: ['packed', 'taken', 'pickedUp', 'failed'],
  },
  {
    id: pastOrders.onRoute,
    ago: 30 * MINUTE,
    pace: 5 * MINUTE,
    goods: ['cable-usb-c-de-1-metro', ['labial-hidratante', 2]],
    plot: ['packed', 'taken', 'firstPickedUp'],
  },
];

/** Orders for everything else that an order's page can show, and enough old ones for a second page of the list. */
function further(db: Db): Own[] {
  const choose = shopper(db);
  // Gives back a function, so the products are chosen only when story calls it. With toys and own
  // it yields one slug from each, in that order.
  const from =
    (...stores: Seller[]) =>
    () =>
      stores.map((store) => choose(store).slug);
  // Fixed when the plans are built, so the step that uses it doesn't depend on the day the clock
  // shows while it plays.
  const tomorrow = daysLater(todayOf(db), 1);
  // The last eleven orders are 11 to 36 days old, 2.5 days apart, and alternate between the own
  // store and the market.
  return [
    { id: pastOrders.cancellable, ago: 4 * MINUTE, goods: from('market', 'pharmacy') },
    {
      id: pastOrders.tomorrow,
      ago: 25 * MINUTE,
      goods: from('flowers'),
      window: 'h08',
      // At night, the window h08 would still be today.
      plot: [(_, order) => (order.delivery_date = tomorrow)],
    },
    { id: pastOrders.remainder, ago: 11 * MINUTE, goods: from('toys', 'own'), plot: ['storeCancels'] },
    { id: pastOrders.pickup, ago: 45 * MINUTE, goods: from('pets'), collects: true, plot: ['packed'] },
    {
      id: pastOrders.paidByLink,
      ago: 3 * DAY,
      goods: from('beauty', 'market', 'own'),
      pays: 'link',
      coupon: 'HOLA10',
      plot: ['storeCancels', 'refundSettled', secondStoreCancels, HOUR, ...WHOLE_WAY, rated],
    },
    {
      id: pastOrders.claimRejected,
      ago: 6 * DAY,
      goods: from('clothes'),
      plot: [...WHOLE_WAY, 'claimed', HOUR, 'claimRejected'],
    },
    ...Array.from({ length: 11 }, (_, at): Own => ({
      ago: (11 + 2.5 * at) * DAY,
      goods: from(at % 2 ? 'market' : 'own'),
      plot: [...WHOLE_WAY],
    })),
  ];
}

/**
 * Plays after the refund of the first cancellation is settled, which leaves the refund of this one
 * open. It needs an order with at least two parts.
 */
const secondStoreCancels = (db: Db, order: PlacedOrder) =>
  cancelByStore(db, order, order.parts[1]!, 'Se agotó el producto', 'Hoy no nos llegó el camión.');

/**
 * Takes the item from the live parts, because stores have cancelled parts of this order by the
 * time it's rated.
 */
const rated = (db: Db, order: PlacedOrder) =>
  addReview(db, people.customer, {
    order_item_id: liveParts(order)[0]!.items[0]!.id,
    rating: 5,
    comment: 'Llegó rapidísimo y bien empacado.',
  });

/**
 * The plan is spread last, so its own values win over the customer and the named invoice given
 * here.
 */
export const scenes = (db: Db) =>
  [...stories, ...further(db)].flatMap((one) => story({ customer: people.customer, named: true, ...one }));
