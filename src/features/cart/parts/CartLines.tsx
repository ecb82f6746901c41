import type { Ref } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

import type { CartLine } from '@/api/cartGateway';
import { useSingleStore } from '@/api/useSingleStore';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { ShiftArea } from '@/design/buttons/aim';
import { Alert } from '@/design/feedback/Alert';
import { useCart } from '@/features/cart/model/CartProvider';
import { useCartStores } from '@/features/cart/model/useCartStores';
import { CartItem } from '@/features/cart/parts/CartItem';
import { StoreGroup } from '@/features/cart/parts/StoreGroup';
import { lineArrival } from '@/features/cart/rules/closedStores';
import { isShort } from '@/features/cart/rules/stock';
import type { CartView } from '@/features/cart/rules/storeGroups';

type Props = {
  /** Gets the first line with more units than there are in stock. */
  short: Ref<View>;
  onOpenProduct: (slug: string) => void;
};

/** The cart's lines, grouped by store. */
export function CartLines({ short, onOpenProduct }: Props) {
  const { t } = useTranslation();
  const { currency, setQuantity, ...cart } = useCart();
  const { data: stores, isLoading: arrivalsAwaited } = useCartStores();
  const firstShort = cart.lines.find(isShort);
  const singleStore = useSingleStore();
  const drawn = singleStore ? cart.lines : cart.byVendor.flatMap(({ lines }) => lines);
  const order = drawn.map(({ variantId }) => variantId);

  // `CartNotices` shows a failure.
  const change = ({ variantId, productName }: CartLine, quantity: number) =>
    setQuantity(variantId, quantity).then(
      () => quantity === 0 && AccessibilityInfo.announceForAccessibility(joined(productName, t('removed'))),
      () => null,
    );

  const rows = (group: Pick<CartView, 'lines'>) =>
    group.lines.map((line, index) => (
      <CartItem
        key={line.variantId}
        ref={line === firstShort ? short : undefined}
        line={line}
        arrival={lineArrival(t, line.vendorId, stores)}
        arrivalAwaited={arrivalsAwaited}
        onQuantity={(quantity) => change(line, quantity)}
        onOpen={() => onOpenProduct(line.productSlug)}
        last={index === group.lines.length - 1}
      />
    ));

  if (singleStore)
    return (
      <ShiftArea rows={order}>
        <StoreGroup>{rows(cart)}</StoreGroup>
      </ShiftArea>
    );
  return (
    <ShiftArea rows={order}>
      {cart.byVendor.map((group) => (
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
    </ShiftArea>
  );
}
