import { useOfferedLines } from '@/api/cartProducts';
import { useSingleStore } from '@/api/useSingleStore';
import { formatMoney } from '@/core/money';
import { useTranslation } from '@/core/translation';
import { Alert } from '@/design/feedback/Alert';
import { useCart } from '@/features/cart/model/CartProvider';
import { useCartStores } from '@/features/cart/model/useCartStores';
import { CartItem } from '@/features/cart/parts/CartItem';
import { StoreGroup } from '@/features/cart/parts/StoreGroup';
import { lineArrival } from '@/features/cart/rules/closedStores';
import { cartPart, type CartView } from '@/features/cart/rules/storeGroups';

/** All that the cart holds, store by store. */
export function CartLines({ onOpenProduct }: { onOpenProduct: (slug: string) => void }) {
  const { t } = useTranslation();
  const { lines, currency, setQuantity } = useCart();
  const offered = cartPart(useOfferedLines(lines));
  const stores = useCartStores().data;
  const singleStore = useSingleStore();

  const rows = (group: Pick<CartView, 'lines'>) =>
    group.lines.map((line, index) => (
      <CartItem
        key={line.variantId}
        line={line}
        arrival={lineArrival(t, line.vendorId, stores)}
        onQuantity={(quantity) => setQuantity(line.variantId, quantity).catch(() => null)} // the cart's notice tells of it
        onOpen={() => onOpenProduct(line.productSlug)}
        last={index === group.lines.length - 1}
      />
    ));

  if (singleStore) return <StoreGroup>{rows(offered)}</StoreGroup>;
  return (
    <>
      {offered.byVendor.map((group) => (
        <StoreGroup
          key={group.vendorId}
          name={group.vendorName}
          subtotalLabel={t('cart:storeSubtotal')}
          subtotal={formatMoney(group.subtotal, currency)}
        >
          {rows(group)}
        </StoreGroup>
      ))}
      <Alert text={t('cart:singleDelivery')} />
    </>
  );
}
