import type { CartLine } from '@/api/cartGateway';
import { toCents } from '@/core/format/money';
import type { Translate } from '@/core/format/translation';

/** The cart's lines from one store. `subtotal` is in units of the currency. */
export type CartVendorGroup = {
  vendorId: string;
  vendorName: string;
  pickupLine: string | null;
  pickupReference: string | null;
  lines: CartLine[];
  subtotal: number;
};

/** What a summary shows: the whole cart, or the lines that are ordered now. */
export type CartView = { lines: CartLine[]; byVendor: CartVendorGroup[]; count: number; productsTotal: number };

export const cartPart = (lines: CartLine[]): CartView => ({
  lines,
  byVendor: groupsOf(lines),
  count: lines.reduce((count, { quantity }) => count + quantity, 0),
  productsTotal: totalOf(lines),
});

export const cartShown = (cart: CartView, lines: CartLine[] | null) => (lines ? cartPart(lines) : cart);

/** One group for each store; a single one if the shop has only one store. */
export function summaryGroups(t: Translate, { lines, byVendor, count, productsTotal }: CartView, singleStore: boolean) {
  if (!singleStore)
    return byVendor.map(({ vendorId, vendorName, subtotal, lines: own }) => ({
      key: vendorId,
      label: vendorName,
      subtotal,
      lines: own,
    }));
  const label = t('cart:productsCount', { count });
  return [{ key: label, label, subtotal: productsTotal, lines }];
}

/** In the order in which the stores first appear. */
function groupsOf(lines: CartLine[]): CartVendorGroup[] {
  const stores = new Map<string, [CartLine, ...CartLine[]]>();
  for (const line of lines) {
    const own = stores.get(line.vendorId);
    if (own) own.push(line);
    else stores.set(line.vendorId, [line]);
  }
  return [...stores].map(([vendorId, own]) => {
    const { vendorName, pickupLine = null, pickupReference = null } = own[0];
    return { vendorId, vendorName, pickupLine, pickupReference, lines: own, subtotal: totalOf(own) };
  });
}

const totalOf = (lines: CartLine[]) =>
  lines.reduce((cents, { price, quantity }) => cents + toCents(price) * quantity, 0) / 100;
