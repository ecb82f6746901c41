import type { ComponentProps, ReactElement } from 'react';
import { View } from 'react-native';

import type { Settlement } from '@/api/types/settlement';
import type { SettlementItem } from '@/api/types/settlementItem';
import { formatDate } from '@/core/format/dates';
import { formatMoney } from '@/core/format/money';
import { type Translate, useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { groupRows } from '@/design/rows/groupRows';
import { ListRow } from '@/design/rows/ListRow';
import { stackRows } from '@/design/rows/stackRows';
import { VStack } from '@/design/VStack';
import { refundRows } from '@/features/vendor/money/parts/refundRows';
import { MARGINS, type SettlementView } from '@/features/vendor/money/parts/SettlementSums';
import { Money } from '@/ui/summary/Money';

/** A payment's orders for a list, and `after` them what else there is to say of it. */
export function settlementRows(
  t: Translate,
  settlement: Settlement | undefined,
  view: SettlementView,
  after: ReactElement | undefined,
) {
  const { items = [], refunds = [], currency = '' } = settlement ?? {};
  return {
    ...stackRows(
      groupRows(items, keyOf, (item, last) => <ItemRow item={item} last={last} currency={currency} view={view} />),
      refundRows(refunds, currency, { title: t('settlements:detail.refunds') }),
    ),
    footer: <View className="pt-lg">{after}</View>,
  };
}

const keyOf = ({ suborder_id }: SettlementItem) => suborder_id;

type ItemProps = { item: SettlementItem; currency: string; view: SettlementView };

function ItemRow({ last, ...shown }: ItemProps & { last: boolean }) {
  const { t } = useTranslation();
  const { order_number: number, customer_name, net_amount } = shown.item;
  return (
    <ListRow
      last={last}
      title={joined(t('orders:number', { number }), customer_name ?? t('closedAccount'))}
      subtitle={<ItemFacts {...shown} />}
      amount={formatMoney(net_amount, shown.currency)}
      amountCaption={t('settlements:detail.columnNet')}
    />
  );
}

function ItemFacts({ item, currency, view }: ItemProps) {
  const { t } = useTranslation();
  const { delivered_at, invoice_number } = item;
  const { tone, sign } = MARGINS[view];
  return (
    <VStack className="gap-xs">
      {/* Apart, so that a narrow row breaks between the two and not at a hyphen of the number. */}
      <HStack className="flex-wrap gap-x-md">
        {delivered_at && <Caption shrink>{formatDate(delivered_at)}</Caption>}
        {invoice_number && <Caption shrink>{t('settlements:invoice.saved', { number: invoice_number })}</Caption>}
      </HStack>
      <HStack className="flex-wrap gap-x-md">
        <Part label={t('settlements:detail.columnSubtotal')} amount={item.products_total} currency={currency} />
        <Part
          label={t('settlements:detail.columnCommission')}
          amount={item.commission_amount}
          currency={currency}
          tone={tone}
          sign={sign}
        />
      </HStack>
    </VStack>
  );
}

function Part({ label, ...money }: { label: string } & ComponentProps<typeof Money>) {
  return (
    <HStack className="items-center gap-xs">
      <Caption shrink>{label}</Caption>
      <Money size="fine" {...money} />
    </HStack>
  );
}
