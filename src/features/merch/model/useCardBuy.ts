import { useCart } from '@/features/cart/model/CartProvider';
import { unitsOf } from '@/features/merch/rules/variants';

export type CardBuy = ReturnType<typeof useCardBuy>;

/** What a product card's button needs: how many the cart holds, and what adds more. */
export const useCardBuy = (slug: string, onAdd: () => void) => ({ quantity: unitsOf(useCart().lines, slug), onAdd });
