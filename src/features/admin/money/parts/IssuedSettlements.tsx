import type { SettlementSummary } from '@/api/types/settlementSummary';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { settlementPeriod } from '@/features/vendor/money/rules/settlements';
import { RowFacts } from '@/ui/lists/RowFacts';
import { settlementBadge } from '@/ui/model/badges';

type Props = { settlements: readonly SettlementSummary[]; onOpen: (settlementId: string) => void };

export function IssuedSettlements({ settlements, onOpen }: Props) {
  const { t } = useTranslation();
  return (
    <RowGroup>
      {settlements.map((one) => (
        <ListRow
          key={one.settlement_id}
          title={one.vendor_name}
          subtitle={<RowFacts lines={[settlementPeriod(t, one)]} badges={[settlementBadge(t, one.status)]} />}
          amount={formatMoney(one.net_payable, one.currency)}
          amountCaption={t('settlements:card.items', { count: one.item_count })}
          onPress={() => onOpen(one.settlement_id)}
        />
      ))}
    </RowGroup>
  );
}
