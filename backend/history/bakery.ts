/*
 * Plans the bakery's orders as ages, windows and plots, and lets story turn each plan into scenes.
 * Neighbours take turns as customers, and the shopper picks one bakery product per order. The
 * three oldest orders also get a settlement of their own, closed and paid by a plot step.
 */
import { closePeriod, paySettlement } from '../books/settlements';
import { DAY, HOUR, MINUTE } from '../clock';
import type { Db } from '../db';
import type { PlacedOrder } from '../orders/order';
import { markReceived } from '../orders/packing';
import { photographParcel } from '../orders/progress';
import { type Story, story, WHOLE_WAY } from './story';
import { couriers, neighbours, shopper } from './town';

type OrderPlan = Omit<Story, 'customer' | 'goods'>;

const WINDOWS = ['h09', 'h10', 'h11', 'h14', 'h15', 'h16', 'h17', 'h18'] as const;

/** More than a page of orders for the bakery, one with each status, and a few sales of earlier months. */
export function scenes(db: Db) {
  const choose = shopper(db);
  const goods = () => [choose('bakery').slug];
  // The 21 orders with a window were placed 60, 58 and so on down to 20 minutes ago, and the ninth
  // starts the eight windows again.
  const stories: OrderPlan[] = [
    ...Array.from({ length: 21 }, (_, at) => ({ ago: (60 - 2 * at) * MINUTE, window: WINDOWS[at % WINDOWS.length] })),
    { ago: 26 * HOUR, plot: [(_, order) => markReceived(db, order, order.parts[0]!)] },
    {
      ago: 50 * MINUTE,
      pace: MINUTE,
      collects: true,
      plot: [(_, order) => photographParcel(db, order, order.parts[0]!)],
    },
    { ago: 40 * MINUTE, pace: MINUTE, plot: ['packed'] },
    { ago: 35 * MINUTE, pace: MINUTE, plot: ['packed', 'taken'], courier: couriers.bryan },
    { ago: 33 * MINUTE, pace: MINUTE, plot: ['packed', 'taken', 'pickedUp'], courier: couriers.sofia },
    { ago: 28 * HOUR, plot: [...WHOLE_WAY, HOUR, 'claimedWithoutAWord'] },
    { ago: 2 * DAY, plot: ['storeCancels'] },
    { ago: 3 * DAY, plot: ['customerCancels'] },
    ...[75, 140, 370].map((days): OrderPlan => ({ ago: days * DAY, plot: [...WHOLE_WAY, 2 * DAY, paidAlone] })),
  ];
  return stories.flatMap((one, at) => story({ customer: neighbours[at % neighbours.length]!, goods, ...one }));
}

/**
 * The period is the seven days up to the moment this step plays, so it has to follow the delivery
 * within a week.
 */
function paidAlone(db: Db, { parts: [part] }: PlacedOrder) {
  const week = { period_start: db.clock.text(-7 * DAY), period_end: db.clock.text() };
  paySettlement(db, closePeriod(db, { vendor_id: part!.vendor_id, ...week }));
}
