import type { ComponentProps } from 'react';

import type { Settlement } from '@/api/types/settlement';
import type { SettlementItem } from '@/api/types/settlementItem';
import { formatDate } from '@/core/dates';
import { formatDeduction, formatMoney } from '@/core/money';
import { useTranslation } from '@/core/translation';
import { joined } from '@/core/wording';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { Money } from '@/ui/summary/Money';
import { SummaryCard } from '@/ui/summary/SummaryCard';
import { SummaryLine } from '@/ui/summary/SummaryLine';

/** What a store gives up is what the marketplace gains. */
const MARGINS = {
  store: { tone: 'danger', sign: 'minus', format: formatDeduction },
  admin: { tone: 'success', sign: undefined, format: formatMoney },
} as const;

type SettlementView = keyof typeof MARGINS;

/** A payment's figures, orders and refunds, all as the backend gives them. */
export function SettlementBreakdown({ settlement, view }: { settlement: Settlement; view: SettlementView }) {
  const { t } = useTranslation();
  const { currency, items, refunds } = settlement;
  const margin = MARGINS[view];
  return (
    <VStack className="gap-lg">
      <SummaryCard>
        <SummaryLine label={t('settlements:detail.gross')} value={formatMoney(settlement.gross_sales, currency)} />
        <SummaryLine
          tone={margin.tone}
          label={t('settlements:detail.commission')}
          value={margin.format(settlement.commission_total, currency)}
        />
        {refunds.length > 0 && (
          <SummaryLine
            tone="danger"
            label={t('settlements:detail.deductions')}
            value={formatDeduction(settlement.deductions, currency)}
          />
        )}
        <SummaryLine total label={t('settlements:detail.net')} value={formatMoney(settlement.net_payable, currency)} />
      </SummaryCard>

      <VStack className="gap-sm">
        <PanelHeading>{t('settlements:detail.items', { count: items.length })}</PanelHeading>
        <RowGroup>
          {items.map((item) => (
            <ListRow
              key={item.suborder_id}
              title={joined(
                t('orders:number', { number: item.order_number }),
                item.customer_name ?? t('closedAccount'),
              )}
              subtitle={<ItemFacts item={item} currency={currency} view={view} />}
              amount={formatMoney(item.net_amount, currency)}
              amountCaption={t('settlements:detail.columnNet')}
            />
          ))}
        </RowGroup>
      </VStack>

      {refunds.length > 0 && (
        <VStack className="gap-sm">
          <PanelHeading>{t('settlements:detail.refunds')}</PanelHeading>
          <RowGroup>
            {refunds.map(({ return_request_id, order_number, resolved_at, refund_amount }) => (
              <ListRow
                key={return_request_id}
                title={t('orders:number', { number: order_number })}
                subtitle={resolved_at && formatDate(resolved_at)}
                trailing={<Money amount={refund_amount} currency={currency} tone="danger" sign="minus" />}
              />
            ))}
          </RowGroup>
        </VStack>
      )}
    </VStack>
  );
}

function ItemFacts({ item, currency, view }: { item: SettlementItem; currency: string; view: SettlementView }) {
  const { t } = useTranslation();
  const { delivered_at, invoice_number } = item;
  const { tone, sign } = MARGINS[view];
  return (
    <VStack className="gap-xs">
      {/* Apart, so that a narrow row breaks between the two and not at a hyphen of the number. */}
      <HStack className="flex-wrap gap-x-md">
        {delivered_at && <Caption>{formatDate(delivered_at)}</Caption>}
        {invoice_number && <Caption>{t('settlements:invoice.saved', { number: invoice_number })}</Caption>}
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
      <Caption>{label}</Caption>
      <Money size="fine" {...money} />
    </HStack>
  );
}

const Caption = ({ children }: { children: string }) => (
  <Text size="caption" className="shrink text-app-text-muted">
    {children}
  </Text>
);
