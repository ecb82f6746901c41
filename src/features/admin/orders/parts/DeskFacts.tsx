import CalendarClock from 'lucide-react-native/icons/calendar-clock';
import CreditCard from 'lucide-react-native/icons/credit-card';
import History from 'lucide-react-native/icons/history';
import Link from 'lucide-react-native/icons/link';
import MapPin from 'lucide-react-native/icons/map-pin';
import Phone from 'lucide-react-native/icons/phone';
import UserIcon from 'lucide-react-native/icons/user';
import { View } from 'react-native';

import type { AdminOrderDetail } from '@/api/types/adminOrderDetail';
import type { AdminSuborder } from '@/api/types/adminSuborder';
import type { OrderPayer } from '@/api/types/orderPayer';
import { openOutside } from '@/core/externalLinks';
import { formatDateTime } from '@/core/format/dates';
import { useNumberingPlans } from '@/core/format/loadNumberingPlans';
import { formatDeduction, formatMoney } from '@/core/format/money';
import { dialUrl } from '@/core/format/phones';
import { staffOrderStatusKey } from '@/core/format/staffOrderStatusKey';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { StoreGroup } from '@/features/cart/parts/StoreGroup';
import { laterDay, scheduleCaption } from '@/features/delivery/rules/deliveryTimes';
import { lineCaption, paymentCaption } from '@/features/orders/rules/orderCaptions';
import { Card } from '@/ui/blocks/Card';
import { Fact } from '@/ui/blocks/Fact';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { EmptyState } from '@/ui/lists/EmptyState';
import { suborderBadge } from '@/ui/model/badges';
import { ProductCover } from '@/ui/pictures/ProductCover';
import { SummaryCard } from '@/ui/summary/SummaryCard';
import { SummaryLine } from '@/ui/summary/SummaryLine';

type Props = { order: AdminOrderDetail };

export function DeskFacts({ order, onMove }: Props & { onMove?: () => void }) {
  const { t } = useTranslation();
  const { payment } = order;
  const where =
    order.delivery_mode === 'pickup'
      ? t('admin:orders.pickup')
      : joined(order.address_line ?? t('noValue'), order.address_reference);
  return (
    <Card tone="well" className="gap-md">
      <Fact
        icon={UserIcon}
        label={t('admin:orders.customer')}
        value={<Remarked text={order.customer_name ?? t('closedAccount')} remark={order.customer_email} />}
      />
      <Fact
        icon={MapPin}
        label={t('admin:orders.when')}
        value={<Remarked text={where} remark={joined(scheduleCaption(t, order), laterDay(t, order.delivery_date))} />}
      />
      <Fact icon={CreditCard} label={t('orders:payment.title')} value={paymentCaption(t, payment)} />
      {payment.paid_by && <PaidBy payer={payment.paid_by} />}
      {onMove && order.can_move_window && (
        <ActionButton
          size="sm"
          tone="secondary"
          icon={CalendarClock}
          className="self-start"
          label={t('admin:orders.move.action')}
          onPress={onMove}
        />
      )}
    </Card>
  );
}

function PaidBy({ payer: { name, email, phone } }: { payer: OrderPayer }) {
  const { t } = useTranslation();
  const plans = useNumberingPlans();
  const line = joined(name, email, plans?.formatPhoneInternational(phone) ?? phone);
  return <Fact icon={Link} label={t('orders:paidByPanel')} value={line} />;
}

function Remarked({ text, remark }: { text: string; remark: string | null }) {
  return (
    <>
      <Text size="label">{text}</Text>
      <Caption>{remark}</Caption>
    </>
  );
}

export function StorePart({
  part,
  currency,
  onCancel,
}: {
  part: AdminSuborder;
  currency: string;
  onCancel?: () => void;
}) {
  const { t } = useTranslation();
  const plans = useNumberingPlans();
  const { vendor_phone: phone, rejection_reason: reason } = part;
  return (
    <StoreGroup name={part.vendor_name} trailing={<StatusBadge {...suborderBadge(t, part.status)} />}>
      {part.items.map((item) => (
        <ListRow
          key={item.order_item_id}
          title={item.product_name}
          subtitle={lineCaption(t, item)}
          leading={<ProductCover url={item.image_url} />}
          amount={formatMoney(item.line_total, currency)}
        />
      ))}
      <VStack className="gap-md p-lg">
        <VStack>
          <SummaryLine dense label={t('admin:orders.storeTotal')} value={formatMoney(part.products_total, currency)} />
          <SummaryLine
            dense
            tone="success"
            label={t('admin:orders.commission')}
            value={formatMoney(part.commission_amount, currency)}
          />
          <SummaryLine dense label={t('admin:orders.net')} value={formatMoney(part.net_vendor, currency)} />
        </VStack>
        {reason ? (
          <Text size="caption" className="text-app-danger">
            {[t('admin:orders.cancelledFor', { reason }), part.rejection_note].filter(Boolean).join('\n')}
          </Text>
        ) : null}
        {phone ? (
          <HStack className="items-center gap-md">
            <View className="min-w-0 flex-1">
              <Fact label={t('admin:orders.storePhone')} value={plans?.formatPhoneInternational(phone) ?? phone} />
            </View>
            <ActionButton
              size="sm"
              tone="secondary"
              icon={Phone}
              label={t('admin:orders.callStore')}
              onPress={() => dialUrl(phone).then(openOutside)}
            />
          </HStack>
        ) : null}
        {onCancel && part.can_cancel && (
          <ActionButton
            size="sm"
            tone="danger"
            className="self-end"
            label={t('admin:orders.cancel.store')}
            onPress={onCancel}
          />
        )}
      </VStack>
    </StoreGroup>
  );
}

export function DeskSums({ order: { products_total, discount, shipping, total, currency } }: Props) {
  const { t } = useTranslation();
  return (
    <SummaryCard>
      <SummaryLine label={t('cart:summary')} value={formatMoney(products_total, currency)} />
      {Number(discount) > 0 && (
        <SummaryLine label={t('admin:orders.discount')} value={formatDeduction(discount, currency)} />
      )}
      <SummaryLine label={t('cart:shipping')} value={formatMoney(shipping, currency)} />
      <SummaryLine total label={t('cart:total')} value={formatMoney(total, currency)} />
    </SummaryCard>
  );
}

export function DeskEvents({ order: { events } }: Props) {
  const { t } = useTranslation();
  return (
    <VStack className="gap-sm">
      <PanelHeading icon={History}>{t('admin:orders.history')}</PanelHeading>
      {events.length ? (
        <RowGroup>
          {events.map(({ status, note, created_at }, index) => (
            <ListRow
              key={index}
              title={t(staffOrderStatusKey(status))}
              subtitle={
                <>
                  {note ? <Text size="caption">{note}</Text> : null}
                  <Caption>{formatDateTime(created_at)}</Caption>
                </>
              }
            />
          ))}
        </RowGroup>
      ) : (
        <EmptyState size="inline" icon={History} title={t('admin:orders.noHistory')} />
      )}
    </VStack>
  );
}
