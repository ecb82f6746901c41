import type { BestSellerPeriod } from '../../src/api/types/bestSellerPeriod';
import type { SalesReport } from '../../src/api/types/salesReport';
import { deliveredIn, feesIn, periodOfDay, productsIn, sumOf, sumsBy } from '../books/sums';
import { DAY } from '../clock';
import type { Db } from '../db';
import { workbook } from '../files/documents';
import { type Handlers, need, refusal } from '../handler';
import { amount, percent } from '../money';
import { dayIn, daysIn, todayOf, zoneOf } from '../zone';

type Window = { since: string; until: string };

const RANKED = 50;
const LONGEST = 366 * DAY;

export const handlers: Handlers = {
  readAdminBestSellers({ db, user, query }) {
    need(user, 'reports.read');
    const today = new Date(todayOf(db));
    const period = query.period ?? 'month';
    const year = query.year ?? today.getUTCFullYear();
    const month = query.month ?? today.getUTCMonth() + 1;
    const window = windowOf(db, period, year, month);
    const rows = deliveredIn(db, window);
    const { units, sales } = sumOf(rows);
    const products = productsIn(rows)
      .slice(0, RANKED)
      .map(({ vendor_id, ...sold }) => ({
        ...sold,
        store: db.stores.get(vendor_id)!.name,
        category: db.categories.get(db.products.get(sold.product_id)?.category_id ?? '')?.name ?? '',
        sales: amount(sold.sales),
        share_pct: percent(sold.units, units),
      }));
    return { ...headOf(db, window), period, year, month, units, sales: amount(sales), products };
  },

  readAdminSalesReport({ db, user, query }) {
    need(user, 'reports.read');
    return reportOf(db, query);
  },
  downloadAdminSalesReport({ db, user, query }) {
    need(user, 'reports.read');
    const { days, sales, own, affiliates, memberships, income } = reportOf(db, query);
    const row = (label: string, ...amounts: string[]) => [label, ...amounts.map(Number)];
    return workbook('ventas.xlsx', {
      Ventas: [
        ['Día', 'Ventas', 'Tienda propia', 'Proveedores', 'Margen propio', 'Margen de Varelo'],
        ...days.map((one) => row(one.day, one.sales, one.own_sales, one.affiliate_sales, one.margin, one.commission)),
        row('Total', sales, own.sales, affiliates.sales, own.margin, affiliates.commission),
      ],
      Ingreso: [
        ['Concepto', 'Valor'],
        row('Margen propio', own.margin),
        row('Margen de Varelo', affiliates.commission),
        row('Membresías VIP', memberships.amount),
        row('Ingreso del negocio', income),
      ],
    });
  },
};

/** In the shop's time zone. */
function windowOf(db: Db, period: BestSellerPeriod, year: number, month: number) {
  const startOf = (months: number) => periodOfDay(db, dayIn('UTC', Date.UTC(year, months))).since;
  if (period === 'day') return periodOfDay(db);
  const [first, end] = period === 'year' ? [0, 12] : [month - 1, month];
  return { since: startOf(first), until: startOf(end) };
}

const headOf = (db: Db, { since, until }: Window) => ({
  currency: db.shop.currency,
  timezone: zoneOf(db),
  since,
  until,
});

function reportOf(db: Db, window: Window): SalesReport {
  const length = Date.parse(window.until) - Date.parse(window.since);
  if (length <= 0 || length > LONGEST) throw refusal(422, 'period', 'until');
  const rows = deliveredIn(db, window);
  const all = sumOf(rows);
  const own = sumOf(rows.filter((row) => row.own));
  const others = sumOf(rows.filter((row) => !row.own));
  const fees = feesIn(db, window);
  const byDay = sumsBy(rows, ({ delivered_at }) => dayIn(zoneOf(db), Date.parse(delivered_at!)));

  return {
    ...headOf(db, window),
    sales: amount(all.sales),
    orders: all.orders,
    income: amount(all.income + fees.amount),
    own: {
      ...amountsOf(own, 'sales', 'costed_sales', 'cost', 'margin'),
      suborders: own.parts,
      margin_pct: own.costed_sales ? percent(own.margin, own.costed_sales) : null,
      uncosted_lines: own.uncosted_lines,
    },
    affiliates: { ...amountsOf(others, 'sales', 'commission', 'net'), suborders: others.parts },
    memberships: { charges: fees.charges, amount: amount(fees.amount) },
    days: daysIn(db, window).map((day) => ({
      day,
      ...amountsOf(byDay.get(day) ?? sumOf([]), 'sales', 'own_sales', 'affiliate_sales', 'margin', 'commission'),
    })),
  };
}

const amountsOf = <Name extends string>(sums: Record<NoInfer<Name>, number>, ...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, amount(sums[name])])) as Record<Name, string>;
