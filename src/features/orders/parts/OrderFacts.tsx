import MapPin from 'lucide-react-native/icons/map-pin';
import Store from 'lucide-react-native/icons/store';
import Wallet from 'lucide-react-native/icons/wallet';

import { useListStores } from '@/api/catalogue/catalogue';
import type { Order } from '@/api/types/order';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { scheduleCaption } from '@/features/delivery/rules/deliveryTimes';
import { paymentCaption } from '@/features/orders/rules/orderCaptions';

/** Where an order goes, or where the customer collects it, and how it is paid. */
export function OrderFacts({ order }: { order: Order }) {
  const { t } = useTranslation();
  const cancelled = order.status === 'cancelled';
  const pickup = order.delivery_mode === 'pickup';
  const stores = useListStores({ query: { enabled: pickup && !cancelled } }).data;
  const payment = cancelled && order.payment?.status === 'pending' ? null : order.payment;
  if (cancelled && !payment) return null;

  const pickupPlaces = () =>
    order.suborders.flatMap(({ status, vendor_id, vendor_name }) => {
      if (!stores || status === 'cancelled') return [];
      const store = stores.find(({ id }) => id === vendor_id);
      return joined(vendor_name, store?.pickup_line ?? t('checkout:pickupUnknown'), store?.pickup_reference);
    });
  const place = pickup ? pickupPlaces() : [order.address_reference];

  return (
    <RowGroup>
      {!cancelled && (
        <ListRow
          leading={<ToneIcon soft icon={pickup ? Store : MapPin} tone="primary" size="lg" />}
          title={pickup ? t('checkout:pickup') : (order.address_line ?? t('checkout:delivery'))}
          subtitle={[...place, scheduleCaption(t, order)].filter(Boolean).join('\n')}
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
