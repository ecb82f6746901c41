import type { MembershipCharge } from '../../src/api/types/membershipCharge';
import type { StoreMembership } from '../../src/api/types/storeMembership';
import {
  canPayMembership,
  type Charge,
  chargeMembership,
  chargesOf,
  keepMembership,
  leaveMembership,
  membershipPeriod,
} from '../books/memberships';
import { deliveredIn, sumOf } from '../books/sums';
import { marginOf } from '../books/terms';
import { voucherFile } from '../books/voucherFile';
import { invoiceOf, voucherView } from '../books/vouchers';
import type { Store } from '../catalogue/stores';
import { DAY } from '../clock';
import type { Db } from '../db';
import { type Context, found, type Handlers } from '../handler';
import { amount } from '../money';
import type { User } from '../people';
import { storeOf } from './storeOf';

type Reader = 'buyer' | 'staff';

export const handlers: Handlers = {
  readVendorMembership: (context) => changeMembership(context, () => undefined),
  leaveVendorMembership: (context) => changeMembership(context, leaveMembership),
  stayInVendorMembership: (context) => changeMembership(context, keepMembership),

  chargeVendorMembership({ db, user, body }) {
    const store = storeOf(db, user);
    const charge = chargeMembership(db, store, body.test_card === 'approves' ? 'paid' : 'declined');
    return { charge: chargeView(db, charge, 'buyer'), membership: membershipView(db, store, 'buyer') };
  },
  downloadMembershipInvoice({ db, user, path }) {
    const charge = found(chargesOf(db, storeOf(db, user)).find(({ id }) => id === path.membership_payment_id));
    return voucherFile(db, found(invoiceOf(db, charge)), path.file_format);
  },
};

export function membershipView(db: Db, store: Store, reader: Reader): StoreMembership {
  const recent = sumOf(deliveredIn(db, { since: db.clock.text(-db.plan.period_days * DAY) }, store.id));
  return {
    ...membershipPeriod(db, store),
    vendor_id: store.id,
    margin_pct: marginOf(db, store)?.toFixed(2) ?? null,
    default_margin_pct: store.margin?.toFixed(2) ?? null,
    plan: planView(db),
    recent_sales: amount(recent.sales),
    margin_on_recent_sales: amount(recent.plain_commission),
    payable: canPayMembership(db, store),
    charges: chargesOf(db, store)
      .map((charge) => chargeView(db, charge, reader))
      .reverse(),
  };
}

export function planView(db: Db) {
  const { code, name, price, margin, period_days, grace_days } = db.plan;
  const { currency } = db.shop;
  return { code, name, price: amount(price), currency, margin_pct: margin.toFixed(2), period_days, grace_days };
}

function chargeView(db: Db, charge: Charge, reader: Reader): MembershipCharge {
  const { id, outcome, period_start, period_end, created_at } = charge;
  const invoice = invoiceOf(db, charge);
  return {
    membership_payment_id: id,
    amount: amount(charge.amount),
    currency: db.shop.currency,
    period_start,
    period_end,
    status: outcome === 'declined' ? 'rejected' : 'paid',
    provider: outcome === 'given' ? 'courtesy' : 'simulated',
    reference: null,
    paid_at: outcome === 'declined' ? null : created_at,
    created_at,
    courtesy: outcome === 'given',
    invoice_number: charge.invoice_by_hand,
    document: invoice ? voucherView(db, invoice, reader) : null,
  };
}

function changeMembership({ db, user }: Context & { user: User }, change: (db: Db, store: Store) => void) {
  const store = storeOf(db, user);
  change(db, store);
  return membershipView(db, store, 'buyer');
}
