import { useListCartStores } from '@/api/cart/cart';
import { useShopper } from '@/core/session/SessionProvider';
import { useCart } from '@/features/cart/model/CartProvider';

/** Which stores of the account's cart are open; asked once that cart has what the device held. */
export function useCartStores() {
  const shopper = useShopper();
  const { merging } = useCart();
  return useListCartStores({ query: { enabled: shopper && !merging } });
}
