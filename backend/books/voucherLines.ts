/*
 * Computes the figures of voucher lines from prices that include VAT. `linesFor` makes the lines
 * that a voucher keeps; their untaxed figures are derived again whenever they are needed, by
 * `figuresOfLine` for one line and `figuresOf` for the whole voucher.
 */
import type { DocumentLine } from '../../src/api/types/documentLine';
import { amount, sum } from '../money';
import type { Vat } from './terms';

/** Amounts are in cents and include VAT. */
export type VoucherLine = { code: string; description: string; quantity: number; price: number; off: number; vat: Vat };

type Sold = Pick<VoucherLine, 'quantity' | 'price' | 'vat'> & {
  variant_id: string;
  sku: string | null;
  product_name: string;
  variant_name: string;
  /** The price of all units after a discount. */
  paid?: number;
};

/**
 * Without `paid`, `off` is 0. Three units at 500 with `paid` 1200 give an `off` of 300.
 */
export function linesFor(goods: Sold[]): VoucherLine[] {
  return goods.map(
    ({ variant_id, sku, product_name, variant_name, quantity, price, vat, paid = price * quantity }) => ({
      code: sku ?? variant_id.slice(0, 8),
      description: `${product_name} (${variant_name})`,
      quantity,
      price,
      off: price * quantity - paid,
      vat,
    }),
  );
}

/** The figures of a line before taxes. The unit price isn't rounded to cents. */
export function figuresOfLine({ price, quantity, off, vat }: VoucherLine) {
  // Two units at 1150 with 230 off and 15 % VAT: the total is 2070, the subtotal 1800, the
  // discount 2000 − 1800 = 200 and the VAT 270. Discount and VAT are differences, not rounded
  // separately, so the parts add up to the total to the cent.
  const untaxed = (cents: number) => (cents * 100) / (100 + vat.percent);
  const total = price * quantity - off;
  const subtotal = Math.round(untaxed(total));
  const discount = Math.round(untaxed(price * quantity)) - subtotal;
  return { unit_price: untaxed(price), discount, subtotal, vat: total - subtotal, total };
}

/** Subtotal − discount + VAT = total. */
export function figuresOf({ lines }: { lines: VoucherLine[] }) {
  const figures = lines.map(figuresOfLine);
  return {
    subtotal: sum(figures, (line) => line.subtotal + line.discount),
    discount: sum(figures, (line) => line.discount),
    vat: sum(figures, (line) => line.vat),
    total: sum(figures, (line) => line.total),
  };
}

/**
 * `at` is the index from `map`, so positions start at 1. Six decimals keep the unrounded unit
 * price: 999 cents with 15 % VAT becomes "8.686957".
 */
export function documentLineView(line: VoucherLine, at: number): DocumentLine {
  const { unit_price, discount, subtotal, vat } = figuresOfLine(line);
  return {
    position: at + 1,
    code: line.code,
    description: line.description,
    quantity: String(line.quantity),
    unit_price: (unit_price / 100).toFixed(6),
    discount: amount(discount),
    subtotal: amount(subtotal),
    vat_percentage: String(line.vat.percent),
    vat_kind: line.vat.kind,
    vat: amount(vat),
  };
}
