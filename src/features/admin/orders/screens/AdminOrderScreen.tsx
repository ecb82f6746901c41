import Package from 'lucide-react-native/icons/package';
import Store from 'lucide-react-native/icons/store';

import { useGetAdminOrder } from '@/api/admin-orders/admin-orders';
import { useReadConfig } from '@/api/config/config';
import type { AdminSuborder } from '@/api/types/adminSuborder';
import type { ConfigMap } from '@/api/types/configMap';
import type { OrderPlace } from '@/api/types/orderPlace';
import { formatTime } from '@/core/format/dates';
import { useTranslation } from '@/core/format/translation';
import { placemarks, spanning } from '@/core/geo';
import { OUTDATED } from '@/core/server/failure';
import { useSession } from '@/core/session/SessionProvider';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Alert } from '@/design/feedback/Alert';
import { VStack } from '@/design/VStack';
import { useOrderForm } from '@/features/admin/orders/model/useOrderForm';
import { DeskEvents, DeskFacts, DeskSums, StorePart } from '@/features/admin/orders/parts/DeskFacts';
import { FailedDecision } from '@/features/admin/orders/parts/FailedDecision';
import { MoveWindow } from '@/features/admin/orders/parts/MoveWindow';
import { OrderInvoice } from '@/features/admin/orders/parts/OrderInvoice';
import { OrderRefunds } from '@/features/admin/orders/parts/OrderRefunds';
import { PanelCancel } from '@/features/admin/orders/parts/PanelCancel';
import type { CancellationTarget } from '@/features/orders/model/useCancellationDraft';
import { Screen } from '@/shell/frame/Screen';
import { ADMIN_ACTIONS } from '@/shell/tabs/adminSections';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { BadgedTitle } from '@/ui/blocks/BadgedTitle';
import { Card } from '@/ui/blocks/Card';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { RecordBody } from '@/ui/lists/RecordBody';
import { MapCanvas } from '@/ui/map/MapCanvas';
import { staffOrderBadge } from '@/ui/model/badges';

type Props = ScreenPlace & { orderId: string; onVoucher: (voucherId: string) => void };

/** One order with all its details and the staff's actions. */
export function AdminOrderScreen({ orderId, onVoucher, ...place }: Props) {
  const { t } = useTranslation();
  const { can } = useSession();
  const read = useGetAdminOrder(orderId);
  const { data: config } = useReadConfig();
  const moving = useOrderForm<'move'>(
    {
      409: t('admin:orders.move.refused'),
      422: t('admin:orders.move.noSuchWindow'),
      [OUTDATED]: t('checkout:failed.window'),
    },
    t('admin:orders.move.failed'),
  );
  const cancelling = useOrderForm<CancellationTarget>(
    { 409: t('admin:orders.cancel.refused') },
    t('admin:orders.cancel.failed'),
  );
  const cancels = can(ADMIN_ACTIONS.cancelOrders);
  const cancelPart = ({ suborder_id, vendor_name }: AdminSuborder) =>
    cancelling.open({ kind: 'slice', suborderId: suborder_id, vendorName: vendor_name });

  return (
    <Screen
      {...place}
      title={
        read.data ? (
          <BadgedTitle
            title={t('orders:number', { number: read.data.number })}
            badge={staffOrderBadge(t, read.data.status)}
          />
        ) : (
          t('admin:orders.title')
        )
      }
      measure="reading"
      actions={
        cancels &&
        read.data?.can_cancel && (
          <ActionButton
            tone="danger"
            label={t('admin:orders.cancel.order')}
            onPress={() => cancelling.open({ kind: 'order' })}
          />
        )
      }
    >
      <RecordBody read={read} icon={Package} failed={t('admin:orders.detailFailed')}>
        {(order) => (
          <>
            {order.attempt && <FailedDecision orderId={orderId} attempt={order.attempt} currency={order.currency} />}
            {order.decision_due_at ? (
              <Alert
                tone="warning"
                title={t('admin:orders.decide.remainderTitle')}
                text={t('admin:orders.decide.remainderBy', { time: formatTime(order.decision_due_at) })}
              />
            ) : null}
            <DeskFacts
              order={order}
              onMove={can(ADMIN_ACTIONS.moveOrderWindows) ? () => moving.open('move') : undefined}
            />
            {order.places.length > 0 && <Places places={order.places} drawing={config?.map} />}
            <VStack className="gap-sm">
              <PanelHeading icon={Store}>{t('admin:orders.stores')}</PanelHeading>
              {order.suborders.map((part) => (
                <StorePart
                  key={part.suborder_id}
                  part={part}
                  currency={order.currency}
                  onCancel={cancels ? () => cancelPart(part) : undefined}
                />
              ))}
            </VStack>
            <DeskSums order={order} />
            <OrderRefunds orderId={orderId} refunds={order.payment.refunds} currency={order.currency} />
            {config && <OrderInvoice order={order} electronic={config.invoicing} onVoucher={onVoucher} />}
            <DeskEvents order={order} />
          </>
        )}
      </RecordBody>
      <MoveWindow orderId={orderId} form={moving} />
      <PanelCancel orderId={orderId} form={cancelling} />
    </Screen>
  );
}

function Places({ places, drawing }: { places: OrderPlace[]; drawing: ConfigMap | undefined }) {
  const { t } = useTranslation();
  const marks = placemarks(places);
  return (
    <Card pad="none" className="h-frame-map overflow-hidden">
      <MapCanvas drawing={drawing} placeholderLabel={t('maps:loading')} marks={marks} bounds={spanning(marks)} />
    </Card>
  );
}
