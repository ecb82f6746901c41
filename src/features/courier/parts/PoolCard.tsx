import Bike from 'lucide-react-native/icons/bike';
import MapPin from 'lucide-react-native/icons/map-pin';
import Store from 'lucide-react-native/icons/store';
import Warehouse from 'lucide-react-native/icons/warehouse';

import type { PoolOrder } from '@/api/types/poolOrder';
import type { PoolPickup } from '@/api/types/poolPickup';
import { formatTime } from '@/core/format/dates';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { PLACE_TONES } from '@/core/geo';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { Alert } from '@/design/feedback/Alert';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { AddressLines, IconLine } from '@/features/courier/parts/Address';
import { CashAtTheDoor } from '@/features/courier/parts/Cash';
import { laneCaption, unattended } from '@/features/courier/rules/route';
import { laterDay } from '@/features/delivery/rules/deliveryTimes';
import { Card } from '@/ui/blocks/Card';
import { TextLink } from '@/ui/blocks/TextLink';
import { Money } from '@/ui/summary/Money';

type Props = {
  order: PoolOrder;
  now: number;
  disabled: boolean;
  unfolded: boolean;
  onFold: () => void;
  onTake: (order: PoolOrder) => void;
};

export function PoolCard({ order, now, disabled, unfolded, onFold, onTake }: Props) {
  const { t } = useTranslation();
  const late = unattended(order, now);
  return (
    <Card stripe={late ? 'danger' : undefined} className="gap-md">
      {late && <Alert tone="danger" fill="soft" text={t('courier:pool.unattended')} />}
      <Text size="title" role="heading">
        {t('orders:number', { number: order.number })}
      </Text>
      <IconLine icon={MapPin}>
        <AddressLines line={order.address_line ?? t('courier:stop.noAddress')} reference={order.address_reference} />
      </IconLine>
      <PoolOrderDetails order={order} unfolded={unfolded} onFold={onFold} />
      <HStack className="items-center gap-md">
        <Text size="caption" className="min-w-0 flex-1 text-app-text-muted">
          {joined(
            laneCaption(t, order.is_immediate ? null : order.delivery_window),
            laterDay(t, order.delivery_date),
            !order.from_warehouse && t('courier:pool.stores', { count: order.pickups.length }),
            t('courier:pool.placedAt', { time: formatTime(order.placed_at) }),
          )}
        </Text>
        <Money size="total" amount={order.total} currency={order.currency} />
      </HStack>
      <ActionButton
        block
        icon={Bike}
        label={t('courier:pool.take')}
        disabled={disabled}
        onPress={() => onTake(order)}
      />
    </Card>
  );
}

function PoolOrderDetails({ order, unfolded, onFold }: Pick<Props, 'order' | 'unfolded' | 'onFold'>) {
  const { t } = useTranslation();
  return (
    <VStack className="gap-sm">
      <CashAtTheDoor amount={order.cash_to_collect} currency={order.currency} />
      <Card tone="well" pad="md" stripe={PLACE_TONES.pickup} className="gap-sm">
        {order.from_warehouse && (
          <IconLine icon={Warehouse}>
            <Text size="label" className="shrink">
              {t('courier:warehouse.pool')}
            </Text>
          </IconLine>
        )}
        {order.pickups.map((pickup) => (
          <VStack key={pickup.vendor_id} className="gap-xs">
            <IconLine icon={Store}>
              <Text size="label" numberOfLines={1} className="min-w-0 flex-1">
                {pickup.vendor_name}
              </Text>
              <Caption>{t('orders:units', { count: pickup.item_count })}</Caption>
            </IconLine>
            {unfolded && <Parcel pickup={pickup} />}
          </VStack>
        ))}
      </Card>
      {order.pickups.length > 0 && (
        <TextLink
          chevron="toggle"
          expanded={unfolded}
          label={t(unfolded ? 'courier:pool.hideDetails' : 'courier:pool.showDetails')}
          onPress={onFold}
        />
      )}
    </VStack>
  );
}

function Parcel({ pickup: { pickup_line, pickup_reference, items } }: { pickup: PoolPickup }) {
  const { t } = useTranslation();
  return (
    <VStack className="gap-sm pl-xl">
      {pickup_line ? <AddressLines line={pickup_line} reference={pickup_reference} /> : null}
      {items.map(({ product_name, variant_name, quantity }) => (
        <VStack key={`${product_name} ${variant_name}`}>
          <Text size="label">{t('courier:pool.line', { quantity, product: product_name })}</Text>
          <Caption>{variant_name}</Caption>
        </VStack>
      ))}
    </VStack>
  );
}
