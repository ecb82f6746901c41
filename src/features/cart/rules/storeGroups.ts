import type { CartLine } from '@/api/cartGateway';
import { toCents } from '@/core/money';

/** One store's share of the cart. */
export type CartVendorGroup = {
  vendorId: string;
  vendorName: string;
  pickupLine: string | null;
  pickupReference: string | null;
  lines: CartLine[];
  subtotal: number;
};

/** In the order in which the stores first appear. */
export function byVendor(lines: CartLine[]): CartVendorGroup[] {
  const groups = new Map<string, CartLine[]>();
  for (const line of lines) groups.set(line.vendorId, [...(groups.get(line.vendorId) ?? []), line]);
  return [...groups].map(([vendorId, own]) => ({
    vendorId,
    vendorName: own[0]?.vendorName ?? '',
    pickupLine: own[0]?.pickupLine ?? null,
    pickupReference: own[0]?.pickupReference ?? null,
    lines: own,
    subtotal: totalOf(own),
  }));
}

export const totalOf = (lines: CartLine[]) =>
  lines.reduce((cents, { price, quantity }) => cents + toCents(price) * quantity, 0) / 100;

export const countOf = (lines: CartLine[]) => lines.reduce((count, { quantity }) => count + quantity, 0);
