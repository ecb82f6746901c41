import { keepPreviousData } from '@tanstack/react-query';
import History from 'lucide-react-native/icons/history';
import { useState } from 'react';

import { useListAdminStockMovements } from '@/api/admin-stock/admin-stock';
import type { StockMovement } from '@/api/types/stockMovement';
import { formatDateTime } from '@/core/format/dates';
import { formatChange } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { pageSteps } from '@/core/listFilters';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { Loading } from '@/design/feedback/Loading';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { type StockActions, StockFacts } from '@/features/admin/catalogue/parts/StockLine';
import type { StockRow } from '@/features/admin/catalogue/rules/stock';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { EmptyState } from '@/ui/lists/EmptyState';
import { Pager } from '@/ui/lists/Pager';
import { RetryAlert } from '@/ui/lists/RetryAlert';

const STOCK_HISTORY_PER_PAGE = 10;
const SMALL = { size: 'sm', tone: 'secondary' } as const;

/** A variant's stock and its movements. */
export function StockHistory({ row, onPurchase, onAdjust }: StockActions & { row: StockRow }) {
  const { t } = useTranslation();
  return (
    <VStack className="gap-lg">
      <StockFacts row={row} />
      {(onPurchase || onAdjust) && (
        <HStack className="flex-wrap gap-sm">
          {onPurchase && (
            <ActionButton {...SMALL} label={t('admin:stock.newPurchase')} onPress={() => onPurchase(row)} />
          )}
          {onAdjust && <ActionButton {...SMALL} label={t('admin:stock.newAdjustment')} onPress={() => onAdjust(row)} />}
        </HStack>
      )}
      <Movements variantId={row.variant_id} />
    </VStack>
  );
}

function Movements({ variantId }: { variantId: string }) {
  const { t } = useTranslation();
  const [page, setPage] = useState(1);
  const { data, isError, refetch } = useListAdminStockMovements(
    variantId,
    { page, per_page: STOCK_HISTORY_PER_PAGE },
    { query: { placeholderData: keepPreviousData } }, // otherwise the sheet would change its height at every page
  );

  return (
    <VStack className="gap-md">
      <PanelHeading icon={History}>{t('admin:stock.movements')}</PanelHeading>
      {isError && <RetryAlert text={t('admin:stock.movementsFailed')} onRetry={refetch} />}
      {!data && !isError && <Loading size="inline" />}
      {data?.items.length === 0 && <EmptyState size="inline" icon={History} title={t('admin:stock.noMovements')} />}
      {data && data.items.length > 0 && (
        <>
          <RowGroup>
            {data.items.map((movement) => (
              <MovementRow key={movement.id} movement={movement} />
            ))}
          </RowGroup>
          {data.total_pages > 1 && <Pager {...pageSteps(t, data.page, data.total_pages, setPage)} />}
        </>
      )}
    </VStack>
  );
}

function MovementRow({ movement, last }: { movement: StockMovement; last?: boolean }) {
  const { t } = useTranslation();
  const { reason, note, moved_by, created_at, quantity_change } = movement;
  return (
    <ListRow
      dense
      last={last}
      title={t(`admin:stock.reasons.${reason}`)}
      subtitle={
        <>
          {Boolean(note) && (
            <Text size="caption" numberOfLines={2} className="text-app-text-muted">
              {note}
            </Text>
          )}
          <Caption>
            {joined(moved_by && t('admin:stock.movedBy', { name: moved_by }), formatDateTime(created_at))}
          </Caption>
        </>
      }
      meta={
        <Text
          size="itemStrong"
          className={`tabular-nums ${quantity_change < 0 ? 'text-app-danger' : 'text-app-success'}`}
        >
          {formatChange(quantity_change)}
        </Text>
      }
    />
  );
}
