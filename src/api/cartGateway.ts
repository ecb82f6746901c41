import { addToCart, emptyCart, mergeDeviceCart, readCart, setCartQuantity } from '@/api/cart/cart';
import type { Cart } from '@/api/types/cart';
import type { CartLineRecord } from '@/api/types/cartLineRecord';
import type { DroppedReason } from '@/api/types/droppedReason';
import type { MergedCart } from '@/api/types/mergedCart';
import { AccountLeft } from '@/core/server/transport';
import { sessionNumber } from '@/core/session/sessionNumber';

/** The backend's limits for one merge. The generated records have them too, but importing those loads zod at start. */
const LINES_AT_ONCE = 100;
const UNITS_A_LINE = 999;

/** A line of an account's or a guest's cart. A cart has at most one for each variant. */
export type CartLine = {
  variantId: string;
  productSlug: string;
  productName: string;
  /** Absent on lines that an earlier version of the app stored. */
  productDescription?: string | null;
  variantName: string;
  swatch: string | null;
  vendorId: string;
  vendorName: string;
  /** Where customers collect orders from the store; only in an account's cart. */
  pickupLine?: string | null;
  pickupReference?: string | null;
  imageUrl: string | null;
  price: string;
  /** The struck price while an offer runs; absent for the same reason as the description. */
  compareAt?: string | null;
  offerEndsAt: string | null;
  currency: string;
  quantity: number;
  stock: number;
};

export type WantedLine = Pick<CartLine, 'variantId' | 'quantity'>;

/** The account's cart after a merge, with the lines that were left out or shortened. */
export type CartMergeReport = {
  lines: CartLine[];
  dropped: { variantId: string; productName: string | null; reason: DroppedReason }[];
  trimmed: { variantId: string; productName: string; asked: number; kept: number }[];
};

/** Reads and changes the account's cart. Each change answers with the whole cart. */
export type CartGateway = {
  read: () => Promise<CartLine[]>;
  add: (variantId: string, quantity: number) => Promise<CartLine[]>;
  setQuantity: (variantId: string, quantity: number) => Promise<CartLine[]>;
  clear: () => Promise<CartLine[]>;
  /** If the customer signs out before the answer comes, the report is empty. */
  merge: (wanted: WantedLine[]) => Promise<CartMergeReport>;
};

export const cartGateway: CartGateway = {
  read: async () => asLines(await readCart()),
  add: async (variant_id, quantity) => asLines(await addToCart({ variant_id, quantity })),
  setQuantity: async (variantId, quantity) => asLines(await setCartQuantity(variantId, { quantity })),
  clear: async () => asLines(await emptyCart()),

  async merge(wanted) {
    const lines = wanted.map(({ variantId, quantity }) => ({
      variant_id: variantId,
      quantity: Math.min(quantity, UNITS_A_LINE),
    }));
    const report: CartMergeReport = { lines: [], dropped: [], trimmed: [] };
    const begun = sessionNumber();
    for (let from = 0; from === 0 || from < lines.length; from += LINES_AT_ONCE) {
      if (begun !== sessionNumber()) throw new AccountLeft();
      const slice = lines.slice(from, from + LINES_AT_ONCE);
      const merged = await mergeDeviceCart({ lines: slice }).then(asReport, takenAfterAll);
      report.lines = merged.lines;
      report.dropped.push(...merged.dropped);
      report.trimmed.push(...merged.trimmed);
    }
    return report;
  },
};

const asLines = (cart: Cart) => cart.lines.map(asLine);

const asLine = (line: CartLineRecord): CartLine => ({
  variantId: line.variant_id,
  productSlug: line.product_slug,
  productName: line.product_name,
  productDescription: line.product_description,
  variantName: line.variant_name,
  swatch: line.swatch,
  vendorId: line.vendor_id,
  vendorName: line.vendor_name,
  pickupLine: line.pickup_line,
  pickupReference: line.pickup_reference,
  imageUrl: line.image_url,
  price: line.price,
  compareAt: line.compare_at,
  offerEndsAt: line.offer_ends_at,
  currency: line.currency,
  quantity: line.quantity,
  stock: line.stock,
});

const asReport = ({ cart, dropped, trimmed }: MergedCart): CartMergeReport => ({
  lines: asLines(cart),
  dropped: dropped.map(({ variant_id, product_name, reason }) => ({
    variantId: variant_id,
    productName: product_name,
    reason,
  })),
  trimmed: trimmed.map(({ variant_id, product_name, asked, kept }) => ({
    variantId: variant_id,
    productName: product_name,
    asked,
    kept,
  })),
});

function takenAfterAll(failure: unknown): CartMergeReport {
  if (failure instanceof AccountLeft && failure.done) return { lines: [], dropped: [], trimmed: [] };
  throw failure;
}
