/*
 * Computes the two daily boards for staff: the state of today's orders, and today's sales broken
 * down by payment method, hour and store. Rows come from the sums module, are grouped with sumsBy
 * and totalled with sumOf, and money goes through amount only when the answer is built. Nothing is
 * written here, so both boards can be read at any time.
 */
import { cashHeld } from '../books/cash';
import { paidWith, periodOfDay, placedToday, type Row, rowsOf, sumOf, sumsBy } from '../books/sums';
import { OWN_STORE } from '../books/terms';
import type { Db } from '../db';
import { type Handlers, need } from '../handler';
import { amount } from '../money';
import { hourIn, todayOf, zoneOf } from '../zone';

export const handlers: Handlers = {
  readAdminDay({ db, user }) {
    need(user, 'orders.read');
    const rows = placedToday(db);
    // These are rows to be delivered today, whatever day they were placed, whereas the rows above
    // were placed today. The window counts therefore need not add up to the total.
    const due = rowsOf(db).filter(
      ({ order, status }) => status !== 'cancelled' && !order.is_immediate && order.delivery_date === todayOf(db),
    );
    return {
      total: sumOf(rows).orders,
      immediate: sumOf(rows.filter(({ order }) => order.is_immediate)).orders,
      windows: [...sumsBy(due, ({ order }) => order.delivery_window)]
        .map(([window, { orders }]) => ({ window, count: orders }))
        .toSorted((one, other) => one.window.localeCompare(other.window)),
      pending_suborders: rowsOf(db).filter(({ status }) => status === 'pending').length,
      cash_on_the_street: amount(cashHeld(db)),
      currency: db.shop.currency,
    };
  },
  readAdminSalesToday({ db, user }) {
    need(user, 'reports.read');
    // Totals, payment methods, hours and stores all derive from this one list, which keeps the
    // parts of the board consistent with each other.
    const rows = placedToday(db);
    const all = sumOf(rows);
    return {
      currency: db.shop.currency,
      timezone: zoneOf(db),
      ...periodOfDay(db),
      orders: all.orders,
      sales: amount(all.sales),
      own_sales: amount(all.own_sales),
      affiliate_sales: amount(all.affiliate_sales),
      margin: amount(all.margin),
      commission: amount(all.commission),
      income: amount(all.income),
      owed_to_stores: amount(all.net),
      uncosted_lines: all.uncosted_lines,
      paid_with: paidWith(rows)
        .filter(({ orders }) => orders > 0)
        .map((row) => ({ ...row, amount: amount(row.amount) })),
      hours: hoursOf(db, rows),
      stores: [...sumsBy(rows, ({ vendor_id }) => vendor_id)]
        .toSorted(([, one], [, other]) => other.sales - one.sales)
        .map(([vendor_id, store]) => ({
          vendor_id,
          name: db.stores.get(vendor_id)!.name,
          official: vendor_id === OWN_STORE,
          orders: store.orders,
          ...figuresOf(store),
          slices: store.rows.toReversed().map((row) => ({
            order_number: row.order.number,
            placed_at: row.placed_at,
            status: row.status,
            method: row.order.method,
            ...figuresOf(row),
          })),
        })),
    };
  },
};

/**
 * Takes only the four fields that a store's sums and a single row have in common, so a store and
 * its slices are formatted alike.
 */
const figuresOf = ({ units, sales, commission, net }: Pick<Row, 'units' | 'sales' | 'commission' | 'net'>) => ({
  units,
  sales: amount(sales),
  commission: amount(commission),
  owed: amount(net),
});

/** One entry for each hour from midnight until now. */
function hoursOf(db: Db, rows: Row[]) {
  // Hours are read in the shop's zone, the same one used for the current hour below; mixing zones
  // would put sales under the wrong entry.
  const byHour = sumsBy(rows, ({ placed_at }) => hourIn(zoneOf(db), Date.parse(placed_at)));
  let running = 0;
  // The index doubles as the hour. At 14:20 the current hour is 14, so the length is 15 and the
  // entries run from 0 to 14.
  return Array.from({ length: hourIn(zoneOf(db), db.clock.now()) + 1 }, (_, hour) => {
    // An hour without sales has no group and falls back to zeros, which keeps the series free of
    // gaps.
    const { orders = 0, sales = 0 } = byHour.get(hour) ?? {};
    // Depends on the entries being built in ascending order. Sales of 10, 0 and 5 give running
    // totals of 10, 10 and 15.
    running += sales;
    return { hour, orders, sales: amount(sales), running: amount(running) };
  });
}
