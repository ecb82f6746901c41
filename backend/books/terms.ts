import type { VatKind } from '../../src/api/types/vatKind';
import type { Product } from '../catalogue/products';
import type { Store } from '../catalogue/stores';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import { membershipStatus } from './memberships';

export type Vat = { kind: VatKind; percent: number };

export type VatRate = Vat & { id: string; sri_code: string; active: boolean };

export const OWN_STORE = fixedId('store-platform');

/** New categories, shipping and membership fees have the standard rate. */
export const vatRateIds = {
  standard: fixedId('vat-15'),
  zero: fixedId('vat-0'),
  exempt: fixedId('vat-exempt'),
  former: fixedId('vat-12'),
};

export function tables() {
  const rates: VatRate[] = [
    { id: vatRateIds.standard, sri_code: '4', kind: 'rated', percent: 15, active: true },
    { id: vatRateIds.zero, sri_code: '0', kind: 'zero', percent: 0, active: true },
    { id: vatRateIds.exempt, sri_code: '7', kind: 'exempt', percent: 0, active: true },
    { id: vatRateIds.former, sri_code: '2', kind: 'rated', percent: 12, active: false },
  ];
  return { vatRates: new Map(rates.map((rate) => [rate.id, rate])) };
}

export const standardVat = (db: Db) => db.vatRates.get(vatRateIds.standard)!;

export const vatOf = (db: Db, product: Product) =>
  db.vatRates.get(product.vat_rate_id ?? db.categories.get(product.category_id)!.vat_rate_id)!;

/** Whether customers see a store and its products. */
export const isVisible = (db: Db, store: Store) =>
  store.status === 'approved' && !store.account_closed && membershipStatus(db, store) !== 'suspended';

export const ownStore = (db: Db) => db.stores.get(OWN_STORE)!;

/** The store's current margin in per cent. With null, each product takes its category's. */
export const marginOf = (db: Db, store: Store) =>
  ['active', 'grace'].includes(membershipStatus(db, store)) ? db.plan.margin : store.margin;

/** The margin of a line ordered now, and what it would be without a membership. */
export function marginsOf(db: Db, { vendor_id, category_id }: Product) {
  if (vendor_id === OWN_STORE) return { margin: 0, plain_margin: 0 };
  const store = db.stores.get(vendor_id)!;
  const { margin } = db.categories.get(category_id)!;
  return { margin: marginOf(db, store) ?? margin, plain_margin: store.margin ?? margin };
}
