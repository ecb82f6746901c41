import { createContext, use, type ReactNode } from 'react';

import { type CartModel, useCartModel } from '@/features/cart/model/useCartModel';

const CartContext = createContext<CartModel | null>(null);

type Props = Parameters<typeof useCartModel>[0] & { children: ReactNode };

/** The app's one cart. */
export function CartProvider({ children, ...sources }: Props) {
  return <CartContext value={useCartModel(sources)}>{children}</CartContext>;
}

export function useCart() {
  const cart = use(CartContext);
  if (!cart) throw new Error('useCart must be used inside CartProvider');
  return cart;
}
