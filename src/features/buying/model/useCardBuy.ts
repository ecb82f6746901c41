import { unitsOf } from '@/features/buying/rules/variants';
import { useCart } from '@/features/cart/model/CartProvider';

export type CardBuy = ReturnType<typeof useCardBuy>;

/** What a product card's button needs: how many the cart holds, and what adds more. */
export const useCardBuy = (slug: string, onAdd: () => void) => ({ quantity: unitsOf(useCart().lines, slug), onAdd });
