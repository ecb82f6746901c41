import MapPin from 'lucide-react-native/icons/map-pin';
import Store from 'lucide-react-native/icons/store';
import Wallet from 'lucide-react-native/icons/wallet';

import type { Order } from '@/api/types/order';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { scheduleCaption } from '@/features/delivery/rules/deliveryTimes';
import { paymentCaption } from '@/features/orders/rules/orderCaptions';

/** Where it goes and how it is paid; a cancelled order goes nowhere, and what was never paid no longer matters. */
export function OrderFacts({ order }: { order: Order }) {
  const { t } = useTranslation();
  const cancelled = order.status === 'cancelled';
  const pickup = order.delivery_mode === 'pickup';
  const payment = cancelled && order.payment?.status === 'pending' ? null : order.payment;
  if (cancelled && !payment) return null;

  return (
    <RowGroup>
      {!cancelled && (
        <ListRow
          leading={<ToneIcon soft icon={pickup ? Store : MapPin} tone="primary" size="lg" />}
          title={pickup ? t('checkout:pickup') : (order.address_line ?? t('checkout:delivery'))}
          subtitle={[!pickup && order.address_reference, scheduleCaption(t, order)].filter(Boolean).join('\n')}
        />
      )}
      {payment && (
        <ListRow
          leading={<ToneIcon soft icon={Wallet} tone="primary" size="lg" />}
          title={t('orders:payment.title')}
          subtitle={joined(
            paymentCaption(t, payment),
            payment.paid_by && t('orders:paidBy', { name: payment.paid_by.name }),
          )}
        />
      )}
    </RowGroup>
  );
}
