import { DAY } from '../clock';
import type { Db } from '../db';
import { sum, tally } from '../money';
import { claimOn, claimsAgainst, subjectOf } from '../orders/claims';
import { isUnderWay, liveParts, priceOf, statusOf, totalsOf } from '../orders/order';
import { dueOnDelivery, netPaid, amountToKeep } from '../orders/payment';
import { dayIn, hourIn, zoneOf } from '../zone';
import { cashDay, cashHeld, deliveredOn, takingsOf } from './cash';
import { returnedOf } from './counter';
import { pointOf } from './issuer';
import { chargesOf } from './memberships';
import { isOpenRoute, isPending } from './routes';
import { contentsOf, settlementsOf, unsettledOf } from './settlements';
import { deliveredIn, isIn, paidWith, placedToday, productsIn, rowsOf, sumOf, sumsBy, type Row } from './sums';
import { OWN_STORE } from './terms';
import { figuresOf } from './voucherLines';
import { creditNoteOf, vouchersOf } from './vouchers';

/** What is checked, its value, and the value that it should have. */
type Check = [what: string, is: number | boolean, relation: 'is' | 'at most' | 'at least', wanted: number | boolean];

const books = { units, money, deliveries, cash, routes, margins, settlements, counter, vouchers, reports };

/** A line for each figure that doesn't add up, in cents. An empty list means that the books are right. */
export const brokenBooks = (db: Db) =>
  Object.entries(books).flatMap(([book, checks]) =>
    [...checks(db)]
      .filter(
        ([, is, relation, wanted]) =>
          !{ is: is === wanted, 'at most': is <= wanted, 'at least': is >= wanted }[relation],
      )
      .map(
        ([what, is, relation, wanted]) =>
          `${book}: ${what} is ${is}, not ${relation === 'is' ? '' : `${relation} `}${wanted}`,
      ),
  );

function* units(db: Db): Generator<Check> {
  const sales = [...db.counterSales.values()];
  const out = [
    ...[...db.orders.values()].flatMap(liveParts).flatMap(({ items }) => items),
    ...sales.flatMap(({ lines }) => lines),
  ];
  const back = [
    ...[...db.returns.values()].flatMap((claim) =>
      ['picked_up', 'refunded'].includes(claim.status) ? subjectOf(db, claim).items : [],
    ),
    ...sales.flatMap(({ returns }) => returns).flatMap(({ damaged, lines }) => (damaged ? [] : lines)),
  ];
  const moves = db.movements.map(({ variant_id, change, reason }) => ({ variant_id, quantity: change, reason }));
  const trade = moves.filter(({ reason }) => reason !== 'purchase' && reason !== 'adjustment');
  const [sold, returned, moved, traded] = [out, back, moves, trade].map(
    (lines: { variant_id: string; quantity: number }[]) => {
      const counts = tally(lines, (line) => line.variant_id);
      return (id: string) => counts.get(id) ?? 0;
    },
  );
  for (const product of db.products.values())
    for (const { id, name, stock } of product.variants) {
      yield [`the stock of ${product.slug} (${name})`, stock, 'is', moved!(id)];
      yield [`the stock of ${product.slug} (${name})`, stock, 'at least', 0];
      yield [`what trade moved of ${product.slug} (${name})`, traded!(id), 'is', returned!(id) - sold!(id)];
    }
}

function* money(db: Db): Generator<Check> {
  for (const order of db.orders.values()) {
    const claimed = sum(order.parts, (part) => claimOn(db, part)?.refund ?? 0);
    yield [`what is left of the payment of order ${order.number}`, netPaid(order), 'is', amountToKeep(order) - claimed];
    yield [`what is left of the payment of order ${order.number}`, netPaid(order), 'at least', 0];
  }
}

function* deliveries(db: Db): Generator<Check> {
  const handedOver = [...db.routes.values()].flatMap((route) => deliveredOn(db, route));
  for (const order of db.orders.values()) {
    const { number, taken, address } = order;
    const arrived = statusOf(order) === 'delivered';
    yield [
      `cash and transfer for order ${number}`,
      taken.cash + taken.transfer,
      'is',
      arrived ? dueOnDelivery(db, order).due : 0,
    ];
    yield [
      `the count of completed deliveries of order ${number}`,
      count(handedOver, order),
      'is',
      arrived && address ? 1 : 0,
    ];
  }
}

function* cash(db: Db): Generator<Check> {
  const all = [...db.routes.values()];
  const couriers = [...db.users.values()].filter(({ role }) => role === 'courier');
  yield ['the cash on the street', cashHeld(db), 'is', sum(couriers, (courier) => cashHeld(db, courier))];
  for (const route of all.filter(({ received }) => received))
    yield [
      `the count of pending stops of the received route ${route.id}`,
      route.stops.filter(isPending).length,
      'is',
      0,
    ];
  for (const day of new Set(all.map(({ delivery_date }) => delivery_date))) {
    const { to_receive, received } = cashDay(db, day);
    const ofTheDay = all.filter(({ delivery_date }) => delivery_date === day);
    yield [`the cash of ${day}, received or not,`, to_receive + received, 'is', takingsOf(db, ofTheDay).cash];
  }
}

function* routes(db: Db): Generator<Check> {
  const open = [...db.routes.values()].filter(isOpenRoute);
  const pending = open.flatMap(({ stops, courier_id }) =>
    stops.filter(isPending).map((stop) => ({ ...stop, courier_id })),
  );
  for (const order of db.orders.values()) {
    const stops = pending.filter(({ order_id }) => order_id === order.id);
    const travels = isUnderWay(order) && !!order.courier_id && !order.failure;
    const toFetch = liveParts(order).filter(({ status }) => status !== 'picked_up').length;
    const deliveriesOfCourier = stops.filter(({ part_id, courier_id }) => !part_id && courier_id === order.courier_id);
    yield [
      `the count of pending deliveries of order ${order.number} with its courier`,
      deliveriesOfCourier.length,
      'is',
      travels ? 1 : 0,
    ];
    yield [`the count of pending stops of order ${order.number}`, stops.length, 'is', travels ? toFetch + 1 : 0];
  }
  for (const route of db.routes.values())
    yield [`the count of stops of route ${route.id}`, route.stops.length, 'at least', 1];
}

function* margins(db: Db): Generator<Check> {
  const periods = chargesOf(db).filter(({ outcome }) => outcome !== 'declined');
  for (const { order, part, own, placed_at, vendor_id } of rowsOf(db)) {
    // Somebody may have ended the membership within its period, so both rates are possible.
    const mayBeMember = periods.some(
      (charge) =>
        charge.vendor_id === vendor_id &&
        charge.period_start <= placed_at &&
        Date.parse(placed_at) < Date.parse(charge.period_end) + db.plan.grace_days * DAY,
    );
    for (const { product_slug, margin, plain_margin, cost } of part.items) {
      const line = `${product_slug} in order ${order.number}`;
      const wanted = own ? 0 : mayBeMember && margin !== plain_margin ? db.plan.margin : plain_margin;
      yield [`the rate of ${line}`, margin, 'is', wanted];
      if (!own) yield [`whether ${line} has a cost`, cost !== null, 'is', false];
    }
  }
}

function* settlements(db: Db): Generator<Check> {
  for (const { id, name } of db.stores.values()) {
    const all = settlementsOf(db, id);
    if (id === OWN_STORE) {
      yield ['the count of settlements of the own store', all.length, 'is', 0];
      continue;
    }
    const delivered = deliveredIn(db, {}, id);
    const refunds = claimsAgainst(db, id).filter(({ refund }) => refund);
    const waiting = unsettledOf(db, id);
    const earned = sumOf(delivered).net - sum(refunds, ({ refund }) => refund!);
    const closed = sum(all, (settlement) => contentsOf(db, settlement).net_payable);
    yield [
      `what ${name} was and will be paid`,
      closed + sumOf(waiting.rows).net - waiting.refunds_waiting,
      'is',
      earned,
    ];

    const covered: string[] = [];
    for (const { period_start: since, period_end: until, created_at, part_ids, claim_ids } of all) {
      const what = `in the settlement of ${name} from ${since}`;
      const ofPeriod = delivered.filter(({ delivered_at }) => isIn(delivered_at, { since, until }));
      const allowed = ofPeriod.filter((row) => wasPayable(db, row, created_at, 'perhaps')).map(({ part }) => part.id);
      const due = [
        ...ofPeriod.filter((row) => wasPayable(db, row, created_at, 'surely')).map(({ part }) => part.id),
        ...refunds.filter(({ resolved_at }) => resolved_at! < created_at).map((claim) => claim.id),
      ];
      covered.push(...part_ids, ...claim_ids);
      yield [
        `the count of parts that weren't payable ${what}`,
        part_ids.filter((one) => !allowed.includes(one)).length,
        'is',
        0,
      ];
      yield [
        `the count of parts and refunds missing ${what}`,
        due.filter((one) => !covered.includes(one)).length,
        'is',
        0,
      ];
    }
    yield [
      `the count of parts and refunds that ${name} had settled twice`,
      covered.length - new Set(covered).size,
      'is',
      0,
    ];
  }
}

/** Two events in the same millisecond may have happened in either order. */
function wasPayable(db: Db, { part }: Row, moment: string, how: 'surely' | 'perhaps') {
  const before = (at: string | null, ties: boolean) => !!at && (at < moment || (ties && at === moment));
  const lenient = how === 'perhaps';
  const claim = claimOn(db, part);
  const held = !!claim && before(claim.created_at, !lenient) && !before(claim.resolved_at, lenient);
  return !!part.invoice_number && before(part.invoiced_at, lenient) && !held;
}

function* counter(db: Db): Generator<Check> {
  for (const sale of db.counterSales.values()) {
    yield [
      `what was paid for sale ${sale.number}`,
      sum(Object.values(sale.paid), (part) => part),
      'is',
      priceOf(sale.lines),
    ];
    for (const line of sale.lines) {
      const what = `${line.product_name} in sale ${sale.number}`;
      const seller = db.products.get(line.product_id)?.vendor_id ?? OWN_STORE;
      yield [`whether ${what} is of the own store`, seller === OWN_STORE, 'is', true];
      yield [`what came back of ${what}`, returnedOf(sale, line), 'at most', line.quantity];
    }
    for (const one of sale.returns)
      yield [`whether return ${one.number} has a credit note`, !!creditNoteOf(db, one), 'is', one.named];
  }
}

function* vouchers(db: Db): Generator<Check> {
  const things = [
    ...[...db.orders.values()].map((order) => ({
      ...order,
      name: `order ${order.number}`,
      total: totalsOf(order).total,
    })),
    ...[...db.counterSales.values()].map((sale) => ({
      ...sale,
      name: `sale ${sale.number}`,
      total: priceOf(sale.lines),
      invoice_by_hand: null,
    })),
    ...chargesOf(db).map((charge) => ({ ...charge, name: `fee ${charge.id}`, total: charge.amount })),
  ];
  for (const { id, name, total, invoice_by_hand } of things) {
    const all = vouchersOf(db, { id });
    const invoices = all.filter(({ credits }) => !credits);
    yield [`the count of invoices of ${name}`, invoices.length + (invoice_by_hand ? 1 : 0), 'at most', 1];
    yield [
      `what was credited of ${name}`,
      sum(all, (one) => (one.credits ? figuresOf(one).total : 0)),
      'at most',
      total,
    ];
    for (const invoice of invoices) {
      yield [`the total of the invoice of ${name}`, figuresOf(invoice).total, 'is', total];
      yield [
        `what the invoice of ${name} names as paid`,
        sum(Object.values(invoice.payments), (part) => part),
        'is',
        total,
      ];
    }
  }

  const numbers = [...db.vouchers.values()].map(({ kind, number }) => `${kind} ${number}`);
  for (const voucher of db.vouchers.values()) {
    const name = `${voucher.kind} ${voucher.number}`;
    const { subtotal, discount, vat, total } = figuresOf(voucher);
    const series = pointOf(db, voucher.point_id).point.sequences.find(({ kind }) => kind === voucher.kind);
    yield [`subtotal − discount + VAT of ${name}`, subtotal - discount + vat, 'is', total];
    yield [`how often ${name} occurs`, count(numbers, name), 'is', 1];
    yield [`the sequential of ${name}`, Number(voucher.number.slice(-9)), 'at most', (series?.next_number ?? 1) - 1];
  }
}

function* reports(db: Db): Generator<Check> {
  const zone = zoneOf(db);
  const [today, delivered] = [placedToday(db), deliveredIn(db, {})];
  const salesBy = (rows: Row[], keyOf: (row: Row) => unknown) =>
    sum([...sumsBy(rows, keyOf).values()], (group) => group.sales);
  for (const [name, rows] of Object.entries({ today, 'all time': delivered })) {
    const { sales, own_sales, affiliate_sales, commission, net } = sumOf(rows);
    yield [`own and affiliates' sales of ${name}`, own_sales + affiliate_sales, 'is', sales];
    yield [`the sum over the stores of ${name}`, salesBy(rows, (row) => row.vendor_id), 'is', sales];
    yield [`the sum over the products of ${name}`, sum(productsIn(rows), (product) => product.sales), 'is', sales];
    yield [`what stores are owed for ${name}`, net, 'is', affiliate_sales - commission];
  }
  const totals = sum([...new Set(today.map(({ order }) => order))], (order) => totalsOf(order).total);
  yield ['the sum over the ways of paying today', sum(paidWith(today), (way) => way.amount), 'is', totals];
  yield [
    'the sum over the hours',
    salesBy(today, (row) => hourIn(zone, Date.parse(row.placed_at))),
    'is',
    sumOf(today).sales,
  ];
  yield [
    'the sum over the days',
    salesBy(delivered, (row) => dayIn(zone, Date.parse(row.delivered_at!))),
    'is',
    sumOf(delivered).sales,
  ];
}

const count = <Thing>(things: Thing[], thing: Thing) => things.filter((one) => one === thing).length;
