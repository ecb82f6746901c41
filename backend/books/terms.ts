import type { VatKind } from '../../src/api/types/vatKind';
import type { Product } from '../catalogue/products';
import type { Store } from '../catalogue/stores';
import type { Db } from '../db';
import { fixedId } from '../fixedId';

export type VatRate = { id: string; sri_code: string; kind: VatKind; percent: number; active: boolean };

/** The standard one is what a new category, the shipping and a membership's fee take. */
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

/** Whether customers find a store and what it sells. */
export const isShown = (_: Db, store: Store) => store.status === 'approved' && !store.account_closed;

export const ownStore = (db: Db) => [...db.stores.values()].find(({ is_platform }) => is_platform)!;
