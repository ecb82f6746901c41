import Bike from 'lucide-react-native/icons/bike';
import Store from 'lucide-react-native/icons/store';

import { useSingleStore } from '@/api/useSingleStore';
import { formatMoney, toCents } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { useCart } from '@/features/cart/model/CartProvider';
import { useCartAmounts } from '@/features/cart/model/useCartAmounts';
import { shippingLabel } from '@/features/cart/rules/cartCaptions';
import { summaryGroups } from '@/features/cart/rules/storeGroups';
import { SummaryCard } from '@/ui/summary/SummaryCard';
import { SummaryCoupon } from '@/ui/summary/SummaryCoupon';
import { SummaryLine } from '@/ui/summary/SummaryLine';
import { SummarySaving } from '@/ui/summary/SummarySaving';

export function CartSummary({ currency }: { currency: string }) {
  const { t } = useTranslation();
  const cart = useCart();
  const singleStore = useSingleStore();
  const { free, coins, shipping, shippingFlat, saved, total } = useCartAmounts();

  return (
    <SummaryCard title={t('cart:summary')}>
      {summaryGroups(t, cart, singleStore).map(({ key, label, subtotal }) => (
        <SummaryLine key={key} icon={Store} label={label} value={formatMoney(subtotal, currency)} />
      ))}
      {cart.coupon && <SummaryCoupon code={cart.coupon.code} amount={cart.discount} currency={currency} />}
      <SummaryLine
        icon={Bike}
        label={shippingLabel(t, free, coins)}
        value={free ? t('cart:shippingFree') : formatMoney(shipping, currency)}
        was={free && toCents(shippingFlat) > 0 ? formatMoney(shippingFlat, currency) : undefined}
        tone={free ? 'success' : 'default'}
      />
      {saved > 0 && <SummarySaving amount={saved} currency={currency} />}
      <SummaryLine total highlight label={t('cart:total')} value={formatMoney(total, currency)} />
    </SummaryCard>
  );
}
