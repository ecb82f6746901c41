import ShoppingCart from 'lucide-react-native/icons/shopping-cart';

import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { Text } from '@/design/Text';
import { useCart } from '@/features/cart/model/CartProvider';

export const CartIcon = () => <ToneIcon soft icon={ShoppingCart} tone="primary" size="md" />;

/** The number of products and their price. */
export function CartContents() {
  const { t } = useTranslation();
  const { count, productsTotal, currency } = useCart();
  if (count === 0 || currency === null) return null;
  return (
    <Text size="caption" numberOfLines={2} className="shrink text-app-text-muted tabular-nums">
      {joined(t('cart:contents', { count }), formatMoney(productsTotal, currency))}
    </Text>
  );
}
