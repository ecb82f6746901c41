import { randomUUID } from 'node:crypto';

import type { CounterReturnRequest } from '../../src/api/types/counterReturnRequest';
import type { CounterTicket } from '../../src/api/types/counterTicket';
import { activeVariants, priceOf } from '../catalogue/products';
import type { Db } from '../db';
import { found, refusal } from '../handler';
import { cents, sum, tally } from '../money';
import { checkBilling } from '../orders/billing';
import { goodsOf, priceOf as priceOfGoods, type Goods } from '../orders/order';
import type { User } from '../people';
import { openPoints } from './issuer';
import { signalStaff } from './signals';
import { moveStock, restock } from './stock';
import { OWN_STORE, vatOf } from './terms';
import { linesFor } from './voucherLines';
import { buyerOf, checkIssuing, invoiceOf, issue, namesBuyer } from './vouchers';

export type CounterReturn = {
  id: string;
  number: number;
  created_at: string;
  reason: string;
  damaged: boolean;
  /** Whether the invoice named its buyer at that time. It can be corrected later. */
  named: boolean;
  /** The returned units of each line. A line has the id that it has in the sale. */
  lines: Goods[];
  /** The request as JSON, to recognise it when it is sent again. */
  request: string;
};

export type CounterSale = {
  id: string;
  number: number;
  created_at: string;
  point_id: string;
  lines: Goods[];
  /** In cents. */
  paid: Record<'cash' | 'credit_card' | 'debit_card' | 'transfer', number>;
  returns: CounterReturn[];
  request: string;
};

export const tables = () => ({ counterSales: new Map<string, CounterSale>() });

/** The variants that can be sold at the counter. */
export const counterShelf = (db: Db) =>
  [...db.products.values()]
    .filter(({ vendor_id, active }) => active && vendor_id === OWN_STORE)
    .flatMap((product) => activeVariants(product).map((variant) => ({ product, variant })));

export const returnedOf = (sale: CounterSale, line: Goods) =>
  sum(
    sale.returns.flatMap(({ lines }) => lines),
    ({ id, quantity }) => (id === line.id ? quantity : 0),
  );

export function ringUp(db: Db, cashier: User, ticket: CounterTicket) {
  const { counter_sale_id: id, emission_point_id: point_id, billing = {}, payment } = ticket;
  const known = db.counterSales.get(id);
  if (known) return sameAs(known, ticket, 'counter_sale_id');
  checkIssuing(db);
  found(openPoints(db, 'counter').find((point) => point.id === point_id));

  const shelf = counterShelf(db);
  const wanted = [...tally(ticket.lines, (line) => line.variant_id)].map(([variantId, quantity]) => {
    const sold = shelf.find(({ variant }) => variant.id === variantId);
    if (!sold) throw refusal(409, 'gone_from_the_shelf', 'lines');
    if (quantity > sold.variant.stock) throw refusal(409, 'not_enough_stock', 'lines');
    return { ...sold, quantity, price: priceOf(sold.variant, db.clock.now()).price };
  });
  const lines = wanted.map((line) => goodsOf(randomUUID(), line, vatOf(db, line.product)));
  const { cash = 0, credit_card = 0, debit_card = 0, transfer = 0 } = payment;
  const paid = {
    cash: cents(cash),
    credit_card: cents(credit_card),
    debit_card: cents(debit_card),
    transfer: cents(transfer),
  };
  if (sum(Object.values(paid), (one) => one) !== priceOfGoods(lines)) throw refusal(422, 'payment_total', 'payment');
  checkBilling(db, billing, priceOfGoods(lines), 'final_consumer_cap');

  const number = db.counterSales.size + 1;
  const sale = {
    id,
    number,
    created_at: db.clock.text(),
    point_id,
    lines,
    paid,
    returns: [],
    request: JSON.stringify(ticket),
  };
  db.counterSales.set(id, sale);
  for (const { variant, quantity } of wanted)
    moveStock(db, variant, -quantity, 'sale', { by: cashier, note: `Venta #${number}` });
  issue(db, {
    source: 'sale',
    for_id: id,
    point_id,
    buyer: buyerOf(billing, ticket.email ?? null),
    lines: linesFor(lines),
    payments: Object.fromEntries(Object.entries(paid).filter(([, part]) => part > 0)),
    credits: null,
  });
  return sale;
}

/** Damaged units aren't put back into stock. Without a named buyer, only damaged units can be returned. */
export function takeBack(db: Db, cashier: User, sale: CounterSale, request: CounterReturnRequest) {
  const { counter_return_id: id, reason, damaged = false } = request;
  const earlier = [...db.counterSales.values()].flatMap(({ returns }) => returns);
  const known = earlier.find((one) => one.id === id);
  if (known && !sale.returns.includes(known)) throw refusal(409, 'id_taken', 'counter_return_id');
  if (known) return sameAs(known, request, 'counter_return_id');

  const lines = [...tally(request.lines, (line) => line.counter_sale_item_id)].map(([lineId, quantity]) => {
    const line = sale.lines.find((one) => one.id === lineId);
    if (!line) throw refusal(422, 'not_in_the_sale', 'lines');
    if (returnedOf(sale, line) + quantity > line.quantity) throw refusal(409, 'more_than_sold', 'lines');
    return { ...line, quantity };
  });
  const invoice = invoiceOf(db, sale);
  const named = namesBuyer(invoice);
  if (named) checkIssuing(db);
  else if (!damaged) throw refusal(409, 'only_damaged', 'damaged');

  const number = earlier.length + 1;
  const taken = {
    id,
    number,
    created_at: db.clock.text(),
    reason,
    damaged,
    named,
    lines,
    request: JSON.stringify(request),
  };
  sale.returns.push(taken);
  if (!damaged) for (const line of lines) restock(db, line, 'return', { by: cashier, note: `Devolución #${number}` });
  if (named)
    issue(db, {
      source: 'counter_return',
      for_id: sale.id,
      point_id: sale.point_id,
      buyer: { ...invoice.buyer },
      lines: linesFor(lines),
      payments: {},
      credits: { return_id: id, reason, invoice_id: invoice.id },
    });
  else signalStaff(db, 'counter_sale', sale.id);
  return taken;
}

function sameAs<Known extends { request: string }>(known: Known, request: object, field: string) {
  if (known.request !== JSON.stringify(request)) throw refusal(409, 'id_taken', field);
  return known;
}
