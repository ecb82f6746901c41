import { DAY, HOUR, MINUTE } from '../clock';
import type { Db } from '../db';
import { midnightOf, todayOf, weekdayOf } from '../zone';
import type { Good } from './buy';
import { story, WHOLE_WAY, type Plot, type Story } from './story';
import { couriers, formerCustomer, neighbours, shopper, type Seller } from './town';

type OrderPlan = Partial<Story> & { from: Seller[] };

const { diego, sofia, bryan } = couriers;
const DAYS = 41;
const OTHERS: Seller[] = [
  'own',
  'market',
  'pharmacy',
  'own',
  'clothes',
  'flowers',
  'beauty',
  'own',
  'pets',
  'toys',
  'market',
];

const toTheDoor: Plot = ['packed', 'taken', 'pickedUp'];
const claimed: Plot = [...WHOLE_WAY, 3 * HOUR, 'claimed'];
const fetched: Plot = [...claimed, HOUR, 'claimApproved', 2 * HOUR, 'claimPickedUp'];

/** The week counts back from the current one, which is 0; the day counts from Monday. Week 1 isn't settled yet. */
const remarkable: [week: number, day: number, OrderPlan][] = [
  [5, 1, { from: ['market', 'own'], pays: 'card', plot: ['storeCancels', HOUR, ...WHOLE_WAY, DAY, 'refundSettled'] }],
  [5, 3, { from: ['toys'], plot: ['customerCancels'] }],
  [4, 1, { from: ['bakery', 'market'], named: true, coupon: 'HOLA10', plot: [...fetched, 'claimRefunded'] }],
  [4, 2, { from: [], goods: ['tableta-de-10-pulgadas'], named: true, coupon: 'MENOS5', plot: [...WHOLE_WAY] }],
  [4, 4, { from: ['flowers'], pays: 'card', plot: [...toTheDoor, HOUR, 'failed', 'sentAgain', DAY, ...WHOLE_WAY] }],
  [3, 1, { from: ['bakery'], plot: [...claimed, HOUR, 'claimRejected'] }],
  [3, 2, { from: ['clothes'], pays: 'link', plot: [...toTheDoor, 'failed', 'givenUp', DAY, 'refundSettled'] }],
  [3, 4, { from: ['bakery'], collects: true, plot: ['packed', 2 * HOUR, 'storesInvoice'] }],
  [2, 0, { from: ['pharmacy', 'beauty'], pays: 'card', plot: ['packed', 'staffCancels'] }],
  [2, 2, { from: ['bakery'], plot: ['storeCancels'] }],
  [2, 3, { from: ['pets'], plot: [...toTheDoor, 'failed'] }],
  [2, 4, { from: ['own'], pays: 'link', named: true, plot: [...fetched, 'claimRefunded'] }],
  [1, 0, { from: ['bakery'], plot: [...toTheDoor, 'delivered', 'cashReceived'] }],
  [1, 2, { from: ['bakery'], named: true, plot: [...fetched, 'claimRefunded'] }],
  [1, 3, { from: ['bakery'], plot: fetched }],
  [1, 4, { from: ['bakery', 'own'], plot: [...claimed, HOUR, 'claimApproved'] }],
  [1, 5, { from: ['market'], pays: 'card', collects: true, plot: ['packed', 2 * HOUR, 'storesInvoice'] }],
  [1, 5, { from: ['beauty'], courier: bryan, plot: [...toTheDoor, 'delivered', 'storesInvoice'] }],
  [1, 6, { from: ['clothes'], plot: claimed }],
];

/** One order in each status, beginning with delivered ones. */
const today: OrderPlan[] = [
  { from: ['bakery', 'own'], plot: [...toTheDoor, 'delivered'] },
  { from: ['pharmacy'], pays: 'card', courier: sofia, plot: [...toTheDoor, 'delivered'] },
  { from: ['market'], plot: ['customerCancels'] },
  { from: ['toys'], courier: bryan, plot: [...toTheDoor, 'failed'] },
  { from: ['bakery'], courier: sofia, plot: toTheDoor },
  { from: ['own', 'beauty'], pays: 'card', courier: bryan, plot: ['packed', 'taken', 'firstPickedUp'] },
  { from: ['bakery'], courier: sofia, plot: ['packed', 'taken'] },
  { from: ['clothes'], courier: bryan, plot: ['taken'] },
  { from: ['flowers', 'bakery'], pays: 'card', plot: ['storeCancels'] },
  { from: ['bakery', 'market'], window: 'h19', plot: ['packed'] },
  { from: ['own'], window: 'h18', pays: 'card' },
  { from: ['pets'], plot: ['packed'] },
  { from: ['bakery'] },
];

/** Two orders a day without problems, one in the morning and one in the afternoon. */
function ordinary(at: number, daysAgo: number): OrderPlan {
  const customers = daysAgo > formerCustomer.daysAgo + 1 ? [...neighbours, formerCustomer.user] : neighbours;
  const other = OTHERS[at % OTHERS.length]!;
  const window = at % 5 === 1 ? (at % 2 ? 'h17' : 'h11') : undefined;
  return {
    from: ([['bakery'], [other], ['bakery', other]] as Seller[][])[at % 3]!,
    customer: customers[at % customers.length],
    courier: [diego, sofia, diego, bryan, diego][at % 5],
    pays: at % 4 === 3 ? 'card' : 'onDelivery',
    coupon: at % 13 === 4 ? 'HOLA10' : undefined,
    named: at % 7 < 3,
    window,
    plot: window ? ['packed', 80 * MINUTE, ...WHOLE_WAY] : [...WHOLE_WAY],
  };
}

export function scenes(db: Db) {
  const day = todayOf(db);
  const sinceMidnight = db.clock.now() - midnightOf(db, day);
  const sinceMonday = sinceMidnight + weekdayOf(day) * DAY;
  const gap = sinceMidnight / (today.length + 1);
  const told: (OrderPlan & { ago: number })[] = [
    ...Array.from({ length: 2 * DAYS }, (_, at) => {
      const daysAgo = DAYS - Math.floor(at / 2);
      return { ago: sinceMidnight + daysAgo * DAY - (at % 2 ? 15.5 : 9.5) * HOUR, ...ordinary(at, daysAgo) };
    }),
    ...remarkable.map(([week, weekday, one]) => ({ ago: sinceMonday + (7 * week - weekday) * DAY - 8 * HOUR, ...one })),
    ...today.map((one, at) => ({ ago: sinceMidnight - (at + 1) * gap, pace: Math.min(gap / 5, 10 * MINUTE), ...one })),
  ];

  const choose = shopper(db);
  return told.flatMap(({ from, ...one }, at) => {
    const goods = () => from.map((seller, index): Good => [choose(seller).slug, 1 + ((at + index) % 2)]);
    return story({ customer: neighbours[at % neighbours.length]!, goods, ...one });
  });
}
