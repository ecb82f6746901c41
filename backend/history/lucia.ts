import { samples } from '../catalogue/samples';
import { DAY, HOUR, MINUTE } from '../clock';
import { fixedId } from '../fixedId';
import { people } from '../people';
import { story, WHOLE_WAY, type Story } from './story';

/** The first customer's orders, by where each stands. */
export const pastOrders = {
  delivered: fixedId('order-delivered'),
  deliveredLongAgo: fixedId('order-delivered-long-ago'),
  cancelled: fixedId('order-cancelled'),
  failed: fixedId('order-failed'),
  onRoute: fixedId('order-on-route'),
};

const stories: Omit<Story, 'customer'>[] = [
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

export const scenes = () => stories.flatMap((one) => story({ customer: people.customer, named: true, ...one }));
