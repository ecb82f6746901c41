import type { Settlement } from '@/api/types/settlement';
import { formatDeduction, formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { VStack } from '@/design/VStack';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { SummaryCard } from '@/ui/summary/SummaryCard';
import { SummaryLine } from '@/ui/summary/SummaryLine';

/** The commission is a cost for the store and an income for the marketplace. */
export const MARGINS = {
  store: { tone: 'danger', sign: 'minus', format: formatDeduction },
  admin: { tone: 'success', sign: undefined, format: formatMoney },
} as const;

export type SettlementView = keyof typeof MARGINS;

/** A payment's figures as the backend gives them, and the heading of its orders, which `settlementRows` draws. */
export function SettlementSums({ settlement, view }: { settlement: Settlement; view: SettlementView }) {
  const { t } = useTranslation();
  const { currency, items, refunds } = settlement;
  const { tone, format } = MARGINS[view];
  return (
    <VStack className="gap-lg pb-sm">
      <SummaryCard>
        <SummaryLine label={t('settlements:detail.gross')} value={formatMoney(settlement.gross_sales, currency)} />
        <SummaryLine
          tone={tone}
          label={t('settlements:detail.commission')}
          value={format(settlement.commission_total, currency)}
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
      <PanelHeading>{t('settlements:detail.items', { count: items.length })}</PanelHeading>
    </VStack>
  );
}
