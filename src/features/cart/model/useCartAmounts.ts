import { useReadConfig } from '@/api/config/config';
import { useFirstShippingPerk } from '@/api/useFirstShippingPerk';
import { useSession } from '@/core/session/SessionProvider';
import { useCart } from '@/features/cart/model/CartProvider';
import { useCoinShipping, useFreeShipping } from '@/features/cart/model/shippingPerks';
import { cartAmounts } from '@/features/cart/rules/checkoutAmounts';

/** The cart's total with its shipping. */
export function useCartAmounts() {
  const { productsTotal, discount, count } = useCart();
  const shippingFlat = useReadConfig().data?.shipping_flat ?? '0.00';
  const coins = useCoinShipping();
  const waived = useFreeShipping() || coins;
  const guestPerk = Boolean(useFirstShippingPerk());
  const signedOut = useSession().status === 'signedOut';

  const amounts = cartAmounts({ productsTotal, discount, shippingFlat, waived, guestPerk, signedOut, empty: !count });
  return { ...amounts, shippingFlat, coins };
}
