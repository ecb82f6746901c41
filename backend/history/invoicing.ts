/*
 * Leaves behind counter sales whose invoices met different troubles, one corrected invoice, and a
 * delivered order without one. Each trouble comes from changed buyer details or from invoicing
 * settings that under puts in force only while the sale runs. Sale ids are derived from names,
 * which lets the correction and pastVoucher find the invoices again.
 */
import type { Billing } from '../../src/api/types/billing';
import { reissue, renameBuyer } from '../books/corrections';
import { ringUp } from '../books/counter';
import { type Invoicing, pointIds } from '../books/issuer';
import { REFUSED } from '../books/taxAuthority';
import { invoiceOf } from '../books/vouchers';
import { priceOf } from '../catalogue/products';
import { DAY, HOUR, MINUTE } from '../clock';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import type { Scene } from '../handler';
import { amount } from '../money';
import { bring } from '../orders/progress';
import { people } from '../people';
import { midnightOf, todayOf } from '../zone';
import { buy } from './buy';
import { couriers, neighbours, shopper } from './town';

type Mishap = { billing?: Partial<Billing>; email?: string; under?: Partial<Invoicing> };

const BUYER: Billing = { kind: 'cedula', number: '1709876543', name: 'Rocío Peñafiel' };

/** Longer than the tax authority takes to answer. */
const ANSWERED = 3000;

/** Counter sales of yesterday evening, by what happened to their invoices. */
const MISHAPS = {
  voided: { billing: { number: REFUSED.buyer } },
  mailRefused: { email: REFUSED.email },
  mailFailed: { under: { mail_server: 'failing' } },
  noMailServer: { under: { mail_server: 'missing' } },
  leftBehind: { under: { mode: 'test' } },
  schema: { billing: { name: '0981234567' } },
  rejected: { billing: { number: REFUSED.buyer, name: 'Wilson Añazco' } },
} satisfies Record<string, Mishap>;

/** A delivered order that has no invoice yet. */
export const UNINVOICED_ORDER = fixedId('order-uninvoiced');

/** The first invoice of one of those sales. */
export const pastVoucher = (db: Db, name: keyof typeof MISHAPS) =>
  [...db.vouchers.values()].find(({ for_id }) => for_id === saleId(name))!;

const saleId = (name: string) => fixedId(`counter-sale-${name}`);

export function scenes(db: Db): Scene[] {
  // Counts back to 19:01 yesterday, whatever the time is now: five hours before midnight is 19:00,
  // and a minute less of age makes it 19:01.
  const evening = db.clock.now() - midnightOf(db, todayOf(db)) + 5 * HOUR - MINUTE;
  const choose = shopper(db);

  const sell = (name: string, { billing, email = 'rocio@varelo.test', under: terms = {} }: Mishap) => {
    const variant = choose('own').variants[0]!;
    under(db, terms, () => {
      ringUp(db, people.cashier, {
        counter_sale_id: saleId(name),
        emission_point_id: pointIds.counter,
        lines: [{ variant_id: variant.id, quantity: 1 }],
        payment: { cash: amount(priceOf(variant, db.clock.now()).price) },
        billing: { ...BUYER, ...billing },
        email,
      });
      // The answer has to arrive while the changed mail server is still in force, as under
      // restores the settings right after this.
      if (terms.mail_server) db.clock.advance(ANSWERED);
    });
  };
  // The buyer is put right before the invoice is issued again; the email stays the same.
  const replace = () => {
    const voucher = invoiceOf(db, { id: saleId('voided') })!;
    renameBuyer(db, voucher, { billing: BUYER, email: voucher.buyer.email });
    reissue(db, voucher);
  };
  const deliver = () => {
    const order = buy(db, neighbours[1]!, [choose('own').slug], { id: UNINVOICED_ORDER, pays: 'card', named: true });
    // With invoicing off at the moment of delivery, the order ends up without an invoice.
    under(db, { mode: 'off' }, () => bring(db, order, 'delivered', couriers.sofia));
  };

  // The delivery plays at 14:01 the day before the sales. These follow a minute apart from 19:01,
  // and the replacement fits in at 19:01:30, so voided has to stay first in MISHAPS.
  return [
    { ago: evening + DAY + 5 * HOUR, play: deliver },
    ...Object.entries(MISHAPS).map(([name, mishap], at) => ({
      ago: evening - at * MINUTE,
      play: () => sell(name, mishap),
    })),
    { ago: evening - MINUTE / 2, play: replace },
  ];
}

/**
 * The work has to be done by the time it returns, because the usual settings come back right away.
 */
function under(db: Db, terms: Partial<Invoicing>, work: () => void) {
  const usual = db.invoicing;
  db.invoicing = { ...usual, ...terms };
  work();
  db.invoicing = usual;
}
