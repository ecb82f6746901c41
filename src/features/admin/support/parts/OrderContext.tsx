import type { UseQueryResult } from '@tanstack/react-query';
import Package from 'lucide-react-native/icons/package';
import { ScrollView } from 'react-native';

import type { SupportOrder } from '@/api/types/supportOrder';
import { formatMoney, toCents } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { Loading } from '@/design/feedback/Loading';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { Card } from '@/ui/blocks/Card';
import { Divider } from '@/ui/blocks/Divider';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { TextLink } from '@/ui/blocks/TextLink';
import { EmptyState } from '@/ui/lists/EmptyState';
import { RetryAlert } from '@/ui/lists/RetryAlert';
import { staffOrderBadge, suborderBadge } from '@/ui/model/badges';

/** Leaves most of the page to the conversation, also above the keyboard; longer content scrolls. */
const SHARE = { flexGrow: 0, maxHeight: '40%' } as const;

type Props = {
  order: Pick<UseQueryResult<SupportOrder | null, unknown>, 'data' | 'isError' | 'refetch'>;
  onOpen?: (orderId: string) => void;
};

/** The order that a conversation is about, if any. */
export function OrderContext({ order: { data, isError, refetch }, onOpen }: Props) {
  const { t } = useTranslation();

  const content = () => {
    if (data) return <OrderCard order={data} onOpen={onOpen} />;
    if (data === null) return <EmptyState size="inline" icon={Package} title={t('support:noOrder')} />;
    return isError ? <RetryAlert text={t('support:orderFailed')} onRetry={refetch} /> : <Loading size="inline" />;
  };
  return (
    <ScrollView style={SHARE} tabIndex={0} keyboardShouldPersistTaps="handled" contentContainerClassName="px-lg pb-sm">
      {content()}
    </ScrollView>
  );
}

function OrderCard({ order, onOpen }: { order: SupportOrder } & Pick<Props, 'onOpen'>) {
  const { t } = useTranslation();
  const money = (amount: string) => formatMoney(amount, order.currency);
  return (
    <Card pad="md" className="gap-sm">
      <HStack className="items-center justify-between gap-sm">
        <Text size="itemStrong">{t('orders:number', { number: order.number })}</Text>
        <StatusBadge {...staffOrderBadge(t, order.status)} />
      </HStack>
      <HStack className="gap-sm">
        <Figure label={t('support:order.left')} value={money(order.total)} />
        <Figure label={t('support:order.charged')} value={money(order.charged)} />
        <Figure
          label={t('support:order.toRefund')}
          value={money(order.to_refund)}
          owed={toCents(order.to_refund) > 0}
        />
      </HStack>
      <Divider />
      {order.slices.map(({ vendor_name, status, amount }, index) => (
        <HStack key={index} className="items-center gap-sm">
          <Text size="caption" numberOfLines={1} className="min-w-0 flex-1">
            {vendor_name}
          </Text>
          <StatusBadge {...suborderBadge(t, status)} variant="soft" />
          <Text size="captionStrong" className="min-w-control-touch text-right tabular-nums">
            {money(amount)}
          </Text>
        </HStack>
      ))}
      {onOpen && <TextLink chevron="right" label={t('messages:seeOrder')} onPress={() => onOpen(order.order_id)} />}
    </Card>
  );
}

function Figure({ label, value, owed }: { label: string; value: string; owed?: boolean }) {
  return (
    <VStack className="min-w-0 flex-1">
      <Caption>{label}</Caption>
      <Text size="numeric" className={owed ? 'text-app-danger' : undefined}>
        {value}
      </Text>
    </VStack>
  );
}
