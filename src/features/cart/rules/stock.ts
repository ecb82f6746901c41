import type { CartLine } from '@/api/cartGateway';

type Stocked = Pick<CartLine, 'quantity' | 'stock'>;

/** Whether the cart holds more of it than there is by now, so that no order would be taken. */
export const isShort = ({ quantity, stock }: Stocked) => quantity > stock;

/** For a line that holds all that there is, or more. */
export function stockKey(line: Stocked) {
  if (!isShort(line)) return 'product:allInCart';
  return line.stock > 0 ? 'cart:tooMany' : 'cart:merged.outOfStock';
}
