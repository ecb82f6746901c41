import type { CartLine } from '@/api/cartGateway';

/** Whether a stored value has what the cart needs to show a line and to sum it up. */
export function isLine(stored: unknown): stored is CartLine {
  const { variantId, price, quantity, stock } = (stored ?? {}) as Partial<Record<keyof CartLine, unknown>>;
  return (
    typeof variantId === 'string' &&
    typeof price === 'string' &&
    Number.isFinite(Number(price)) &&
    typeof quantity === 'number' &&
    quantity > 0 &&
    typeof stock === 'number'
  );
}

/** If the cart has a line for the variant already, only its quantity changes. */
export function withAdded(lines: CartLine[], added: Omit<CartLine, 'quantity'>, quantity: number) {
  const held = lines.find(({ variantId }) => variantId === added.variantId);
  if (!held) return [...lines, { ...added, quantity: Math.min(quantity, added.stock) }];
  const sum = Math.min(held.quantity + quantity, added.stock);
  return lines.map((line) => (line === held ? { ...line, quantity: sum } : line));
}

export const withQuantity = (lines: CartLine[], variantId: string, quantity: number) =>
  lines
    .map((line) => (line.variantId === variantId ? { ...line, quantity: Math.min(quantity, line.stock) } : line))
    .filter((line) => line.quantity > 0);
