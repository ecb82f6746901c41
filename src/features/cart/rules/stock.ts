import type { CartLine } from '@/api/cartGateway';

type Stocked = Pick<CartLine, 'quantity' | 'stock'>;

/** Whether the line has more units than there are in stock: the backend refuses an order with it. */
export const isShort = ({ quantity, stock }: Stocked) => quantity > stock;

/** The notice for a line that has all units in stock, or more. */
export function stockKey(line: Stocked) {
  if (!isShort(line)) return 'product:allInCart';
  return line.stock > 0 ? 'cart:tooMany' : 'cart:soldOut';
}
