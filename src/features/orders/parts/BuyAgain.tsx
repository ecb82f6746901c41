import RotateCcw from 'lucide-react-native/icons/rotate-ccw';

import type { Order } from '@/api/types/order';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { useCart } from '@/features/cart/model/CartProvider';
import { cartFailureKey } from '@/features/cart/rules/cartFailureKey';
import { wantedAgain } from '@/features/cart/rules/wantedAgain';
import { useToast } from '@/ui/model/ToastHost';

/** Puts what was delivered or cancelled into the cart, which shows what is sold out. */
export function BuyAgain({ order, onToCart }: { order: Order; onToCart: () => void }) {
  const { t } = useTranslation();
  const { buyAgain } = useCart();
  const { notify } = useToast();
  const wanted = wantedAgain(order.suborders);
  if (!wanted.length) return null;

  const buy = () =>
    buyAgain(wanted).then(onToCart, (failure: unknown) => notify({ text: t(cartFailureKey(failure)), tone: 'danger' }));
  return <ActionButton icon={RotateCcw} label={t('orders:buyAgain')} onPress={buy} />;
}
