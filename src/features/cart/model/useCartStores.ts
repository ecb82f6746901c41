import { useListCartStores } from '@/api/cart/cart';
import { useShopper } from '@/core/session/SessionProvider';
import { useCart } from '@/features/cart/model/CartProvider';

/** The stores of the account's cart and whether they are open. Read after the merge at sign-in, which may add stores. */
export function useCartStores() {
  const shopper = useShopper();
  const { merging } = useCart();
  return useListCartStores({ query: { enabled: shopper && !merging } });
}
