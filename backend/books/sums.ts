import { PaymentMethod } from '../../src/api/types/paymentMethod';
import type { Db } from '../db';
import { percentOf, sum } from '../money';
import { priceOf, totalsOf, type Item, type Part, type PlacedOrder } from '../orders/order';
import { daysLater, midnightOf, todayOf } from '../zone';
import { chargesOf } from './memberships';
import { OWN_STORE } from './terms';

/** From `since` up to, but not including, `until`. A missing end sets no limit. */
export type Period = { since?: string | null; until?: string | null };

export type Row = ReturnType<typeof rowOf>;

/** A part of an order with its figures, in cents. */
export function rowOf(order: PlacedOrder, part: Part) {
  const { items, vendor_id, status, delivered_at } = part;
  const own = vendor_id === OWN_STORE;
  const sales = priceOf(items);
  const kept = (rate: (item: Item) => number) => sum(items, (item) => percentOf(priceOf([item]), rate(item)));
  const commission = kept(({ margin }) => margin);
  const costed = items.filter(({ cost }) => cost !== null);
  return {
    order,
    part,
    vendor_id,
    own,
    status,
    placed_at: order.placed_at,
    delivered_at,
    units: sum(items, ({ quantity }) => quantity),
    sales,
    commission,
    /** The agreed margin in per cent, or the effective one if the items have different margins. */
    commission_pct: items.every(({ margin }) => margin === items[0]!.margin)
      ? items[0]!.margin
      : sales && (100 * commission) / sales,
    /** The commission without a membership. */
    plain_commission: kept(({ plain_margin }) => plain_margin),
    /** What the store is paid. */
    net: own ? 0 : sales - commission,
    costed_sales: priceOf(costed),
    cost: sum(costed, ({ cost, quantity }) => cost! * quantity),
    uncosted_lines: own ? items.length - costed.length : 0,
  };
}

/** A row for each part, of one store or of all; the oldest first. */
export const rowsOf = (db: Db, vendorId?: string | null) =>
  [...db.orders.values()].flatMap((order) =>
    order.parts
      .filter((part) => vendorId === undefined || part.vendor_id === vendorId)
      .map((part) => rowOf(order, part)),
  );

/** Adds up rows. All boards, reports and payments filter rows and use this. */
export function sumOf(rows: Row[]) {
  const add = (figure: (row: Row) => number) => sum(rows, figure);
  const margin = add(({ costed_sales, cost }) => costed_sales - cost);
  const commission = add((row) => row.commission);
  return {
    orders: ordersIn(rows).length,
    parts: rows.length,
    units: add((row) => row.units),
    sales: add((row) => row.sales),
    own_sales: add(({ own, sales }) => (own ? sales : 0)),
    affiliate_sales: add(({ own, sales }) => (own ? 0 : sales)),
    commission,
    plain_commission: add((row) => row.plain_commission),
    net: add((row) => row.net),
    costed_sales: add((row) => row.costed_sales),
    cost: add((row) => row.cost),
    uncosted_lines: add((row) => row.uncosted_lines),
    /** Of the own store's lines whose cost is known. */
    margin,
    /** Without membership fees, which `feesIn` returns. */
    income: margin + commission,
  };
}

/** Groups rows by store, hour, day or another key, with the sums of each group. */
export const sumsBy = <Key>(rows: Row[], keyOf: (row: Row) => Key) =>
  new Map([...grouped(rows, keyOf)].map(([key, group]) => [key, { ...sumOf(group), rows: group }]));

export const isIn = (moment: string | null, { since, until }: Period) =>
  !!moment && (!since || Date.parse(moment) >= Date.parse(since)) && (!until || Date.parse(moment) < Date.parse(until));

/** A day in the shop's time zone. */
export const periodOfDay = (db: Db, day = todayOf(db)) => ({
  since: new Date(midnightOf(db, day)).toISOString(),
  until: new Date(midnightOf(db, daysLater(day, 1))).toISOString(),
});

/** The rows for today's figures: placed today and not cancelled. */
export function placedToday(db: Db, vendorId?: string | null) {
  const today = periodOfDay(db);
  return rowsOf(db, vendorId).filter(({ status, placed_at }) => status !== 'cancelled' && isIn(placed_at, today));
}

/** The rows for a period's figures: delivered in the period. */
export const deliveredIn = (db: Db, period: Period, vendorId?: string | null) =>
  rowsOf(db, vendorId).filter(({ delivered_at }) => isIn(delivered_at, period));

/** The number of orders and their total with shipping, by payment method. */
export const paidWith = (rows: Row[]) =>
  Object.values(PaymentMethod).map((method) => {
    const orders = ordersIn(rows).filter((order) => order.method === method);
    return { method, orders: orders.length, amount: sum(orders, (order) => totalsOf(order).total) };
  });

/** Sold products with their last name, those with the most units first. */
export function productsIn(rows: Row[]) {
  const sold = rows.flatMap(({ part, vendor_id }) => part.items.map((item) => ({ ...item, vendor_id })));
  return [...grouped(sold, (item) => item.product_id)]
    .map(([product_id, items]) => {
      const { product_name: name, product_slug: slug, vendor_id } = items.at(-1)!;
      return { product_id, name, slug, vendor_id, units: sum(items, (item) => item.quantity), sales: priceOf(items) };
    })
    .toSorted((one, other) => other.units - one.units || other.sales - one.sales);
}

/** The paid membership fees of a period. A free period adds nothing. */
export function feesIn(db: Db, period: Period) {
  const paid = chargesOf(db).filter(({ outcome, created_at }) => outcome === 'paid' && isIn(created_at, period));
  return { charges: paid.length, amount: sum(paid, (charge) => charge.amount) };
}

const ordersIn = (rows: Row[]) => [...new Set(rows.map(({ order }) => order))];

function grouped<Thing, Key>(things: Thing[], keyOf: (thing: Thing) => Key) {
  const groups = new Map<Key, Thing[]>();
  for (const thing of things) {
    const key = keyOf(thing);
    groups.set(key, [...(groups.get(key) ?? []), thing]);
  }
  return groups;
}
