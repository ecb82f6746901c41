import History from 'lucide-react-native/icons/history';
import PackagePlus from 'lucide-react-native/icons/package-plus';
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';

import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { IconButton } from '@/design/buttons/IconButton';
import { Caption } from '@/design/Caption';
import { ListRow } from '@/design/rows/ListRow';
import { VStack } from '@/design/VStack';
import type { StockRow } from '@/features/admin/catalogue/rules/stock';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { RowActions } from '@/ui/lists/RowActions';
import { stockBadge } from '@/ui/model/badges';

type Act = (row: StockRow) => void;

/** Absent for staff who may only read. */
export type StockActions = { onPurchase?: Act; onAdjust?: Act };

type Props = StockActions & { row: StockRow; onHistory: Act; last?: boolean };

export function StockLine({ row, onHistory, onPurchase, onAdjust, last }: Props) {
  const { t } = useTranslation();
  return (
    <ListRow
      dense
      last={last}
      title={row.product_name}
      subtitle={<StockFacts row={row} />}
      onPress={() => onHistory(row)}
      trailing={
        <RowActions>
          <IconButton icon={History} label={t('admin:stock.seeMovements')} onPress={() => onHistory(row)} />
          {onPurchase && (
            <IconButton icon={PackagePlus} label={t('admin:stock.newPurchase')} onPress={() => onPurchase(row)} />
          )}
          {onAdjust && (
            <IconButton icon={SlidersHorizontal} label={t('admin:stock.newAdjustment')} onPress={() => onAdjust(row)} />
          )}
        </RowActions>
      }
    />
  );
}

export function StockFacts({ row }: { row: StockRow }) {
  const { t } = useTranslation();
  return (
    <VStack className="gap-xs">
      <Caption>{joined(row.variant_name, row.sku)}</Caption>
      <StatusBadge {...stockBadge(t, row)} />
    </VStack>
  );
}
