import type { PanelCategory } from '@/api/types/panelCategory';
import type { VatRate } from '@/api/types/vatRate';
import { formatPercent } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { ListRow } from '@/design/rows/ListRow';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { vatRateLabelOf } from '@/features/invoicing/rules/vatRates';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { RowActions } from '@/ui/lists/RowActions';
import { activeBadge } from '@/ui/model/badges';

type Props = {
  category: PanelCategory;
  rates: readonly VatRate[];
  onEdit?: (category: PanelCategory) => void;
  onRemove?: (category: PanelCategory) => void;
  last?: boolean;
};

export function CategoryRow({ category, rates, onEdit, onRemove, last }: Props) {
  const { t } = useTranslation();
  const facts = joined(
    category.slug,
    formatPercent(category.commission_pct),
    vatRateLabelOf(t, rates, category.vat_rate_id),
    t('admin:categories.products', { count: category.product_count }),
  );
  return (
    <ListRow
      last={last}
      title={category.name}
      subtitle={
        <VStack className="gap-xs">
          <Text size="caption" numberOfLines={2} className="text-app-text-muted">
            {facts}
          </Text>
          <StatusBadge {...activeBadge(t, 'visibility', category.active)} />
        </VStack>
      }
      trailing={
        onEdit && onRemove && <RowActions onEdit={() => onEdit(category)} onDelete={() => onRemove(category)} />
      }
    />
  );
}
