/*
 * Plays the money side of the past: stock received at a cost, membership fees, weekly settlements
 * with the stores, and sales and returns at the counter. Ages are counted back from the clock as
 * it stands when scenes is called, while prices and deliveries are read when a scene plays.
 * Closing a week hands its settlements to the payment through a shared variable, and a return
 * finds its sale by a fixed id, so both pairs depend on playing in order of age.
 */
import { closeAccount } from '../accounts/closure';
import { ringUp, takeBack } from '../books/counter';
import { invoiceFee } from '../books/invoices';
import { pointIds } from '../books/issuer';
import { chargeMembership, leaveMembership } from '../books/memberships';
import {
  attachReceipt,
  closePeriod,
  contentsOf,
  holdOf,
  isSettled,
  paySettlement,
  type Settlement,
} from '../books/settlements';
import { purchase } from '../books/stock';
import { deliveredIn, periodOfDay } from '../books/sums';
import { priceOf } from '../catalogue/products';
import { DAY, HOUR } from '../clock';
import type { Db } from '../db';
import { pdf } from '../files/documents';
import { fixedId } from '../fixedId';
import type { Scene } from '../handler';
import { amount, percentOf } from '../money';
import { people } from '../people';
import { daysLater, midnightOf, todayOf, weekdayOf } from '../zone';
import { everydayGoods, formerCustomer, hasPlenty, neighbours, sellers, shopper, type Seller } from './town';

export function scenes(db: Db): Scene[] {
  const day = todayOf(db);
  const sinceMidnight = db.clock.now() - midnightOf(db, day);
  const store = (seller: Seller) => db.stores.get(sellers[seller])!;
  const paysFee = (seller: Seller) => chargeMembership(db, store(seller), 'paid');
  // Fees paid 40 and 11 days ago keep the pharmacy active, one of 31 days ago leaves the pet shop
  // in grace, and the beauty store leaves after paying. The history test expects these three
  // states.
  const table: [daysAgo: number, play: () => unknown][] = [
    [45, () => receiveGoods(db)],
    [45, () => (store('clothes').margin = 12)],
    [40, () => invoiceFee(db, paysFee('pharmacy'))],
    [31, () => invoiceFee(db, paysFee('pets'))],
    [12, () => invoiceFee(db, paysFee('beauty'))],
    [11, () => paysFee('pharmacy')],
    [formerCustomer.daysAgo, () => closeAccount(db, formerCustomer.user)],
    [3, () => leaveMembership(db, store('beauty'))],
  ];
  return [
    ...table.map(([daysAgo, play]) => ({ ago: daysAgo * DAY, play })),
    ...settlements(db, daysLater(day, -weekdayOf(day))),
    ...counterSales(db, sinceMidnight),
  ];
}

/** Gives a cost to three in four of the own store's products. */
function receiveGoods(db: Db) {
  const signed = { by: people.admin, note: 'Importadora del Austro' };
  // The index counts the whole list, including products that hasPlenty turns down: positions 0, 1
  // and 2 of every four pass, 3 doesn't. A price of 1000 gives a cost of 600.
  for (const { variants } of everydayGoods(db, 'own').filter((product, at) => hasPlenty(product) && at % 4 < 3))
    purchase(db, variants[0]!, 6, percentOf(variants[0]!.price, 60), signed);
}

/**
 * Each week is settled on the Tuesday after it and paid the next day. Two settlements of the last week aren't paid yet.
 */
function settlements(db: Db, monday: string) {
  return [6, 5, 4, 3, 2].flatMap((week): Scene[] => {
    // For week 2 the bounds are the Mondays 14 and 7 days before this week's. The week after it is
    // left without settlements here.
    const [since, until] = [week, week - 1].map((back) => periodOfDay(db, daysLater(monday, -7 * back)).since);
    // Plays 34 hours after the period ends, which is Tuesday at 10:00.
    const ago = db.clock.now() - Date.parse(until!) - DAY - 10 * HOUR;
    let closed: Settlement[] = [];
    const close = () => {
      // Parts on hold or already in a settlement stay out, and a store with nothing left gets no
      // settlement.
      const payable = deliveredIn(db, { since, until }).filter(({ part }) => !holdOf(db, part) && !isSettled(db, part));
      const stores = new Set(payable.map(({ vendor_id }) => vendor_id));
      closed = [...stores].map((vendor_id) => closePeriod(db, { vendor_id, period_start: since!, period_end: until! }));
    };
    const pay = () => {
      // False for the older weeks, so it matches nothing there. In week 2 it's the last settlement
      // closed for a store other than the bakery, and it stays unpaid like the bakery's.
      const late = week === 2 && closed.findLast(({ vendor_id }) => vendor_id !== sellers.bakery);
      for (const settlement of closed) {
        if (settlement === late || (week === 2 && settlement.vendor_id === sellers.bakery)) continue;
        paySettlement(db, settlement);
        if (week > 3) attachReceipt(db, settlement, transferReceipt(db, settlement));
      }
    };
    return [
      { ago, play: close },
      { ago: ago - DAY, play: pay },
    ];
  });
}

export const transferReceipt = (db: Db, settlement: Settlement) =>
  pdf('transferencia.pdf', 'Comprobante de transferencia', [
    `Beneficiario: ${db.stores.get(settlement.vendor_id)!.name}`,
    `Valor: ${db.shop.currency} ${amount(contentsOf(db, settlement).net_payable)}`,
  ]);

/** Two sales a day. Every third names its buyer, and every seventh is partly returned. */
function counterSales(db: Db, sinceMidnight: number) {
  const choose = shopper(db);
  return Array.from({ length: 24 }, (_, at): Scene[] => {
    // Sale 0 falls 12 days ago at 11:00, sale 1 the same day at 16:00, and sale 23 yesterday at
    // 16:00, so none lies in the future.
    const ago = sinceMidnight + (12 - Math.floor(at / 2)) * DAY - (at % 2 ? 16 : 11) * HOUR;
    const id = fixedId(`counter-sale-${at}`);
    const buyer = at % 3 === 0 ? neighbours[at % neighbours.length] : undefined;
    const sell = () => {
      const variant = choose('own').variants[0]!;
      const quantity = 1 + (at % 2);
      const channel = ['cash', 'debit_card', 'cash', 'credit_card', 'transfer'][at % 5]!;
      ringUp(db, people.cashier, {
        counter_sale_id: id,
        emission_point_id: pointIds.counter,
        lines: [{ variant_id: variant.id, quantity }],
        payment: { [channel]: amount(priceOf(variant, db.clock.now()).price * quantity) },
        ...(buyer && { billing: { kind: 'cedula', number: '1712345678', name: buyer.full_name }, email: buyer.email }),
      });
    };
    const bringBack = () => {
      const sale = db.counterSales.get(id)!;
      takeBack(db, people.cashier, sale, {
        counter_return_id: fixedId(`counter-return-${at}`),
        reason: buyer ? 'No era el modelo que buscaba' : 'Vino dañado de fábrica',
        damaged: !buyer,
        lines: [{ counter_sale_item_id: sale.lines[0]!.id, quantity: 1 }],
      });
    };
    // Sales 0, 7, 14 and 21 bring one unit back two hours later. Odd sales had two units, so one
    // of them stays sold.
    return [{ ago, play: sell }, ...(at % 7 ? [] : [{ ago: ago - 2 * HOUR, play: bringBack }])];
  }).flat();
}
