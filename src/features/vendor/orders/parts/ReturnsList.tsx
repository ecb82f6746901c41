import type { UseQueryResult } from '@tanstack/react-query';
import Undo2 from 'lucide-react-native/icons/undo-2';

import type { ReturnClaimSummary } from '@/api/types/returnClaimSummary';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { Caption } from '@/design/Caption';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import type { ReturnFilters } from '@/features/vendor/orders/parts/ReturnsFilters';
import { placedLabel } from '@/features/vendor/orders/rules/desk';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { ListBody } from '@/ui/lists/ListBody';
import { returnBadge } from '@/ui/model/badges';

type Props = {
  filters: ReturnFilters;
  list: UseQueryResult<{ items: ReturnClaimSummary[]; page: number; total_pages: number }, unknown>;
  /** Staff see the claims of all stores. */
  withStore?: boolean;
  emptyText: string;
  emptyDescription: string;
  onOpen: (id: string) => void;
};

export function ReturnsList({ filters, list, withStore, emptyText, emptyDescription, onOpen }: Props) {
  const { t } = useTranslation();
  const clear = () => {
    filters.searchFor('');
    filters.filterBy('');
  };
  return (
    <ListBody
      list={list}
      items={list.data?.items}
      pages={list.data}
      setPage={filters.setPage}
      search={filters.search}
      filtered={filters.status !== ''}
      onClear={clear}
      failed={t('returns:list.failed')}
      unmatched={t('returns:list.noMatches')}
      empty={{ icon: Undo2, title: emptyText, description: emptyDescription }}
    >
      {(claims) => (
        <RowGroup>
          {claims.map((claim) => (
            <ListRow
              key={claim.return_request_id}
              title={t('orders:number', { number: claim.order_number })}
              subtitle={
                <VStack className="gap-xs">
                  <Caption line>
                    {joined(claim.customer_name ?? t('closedAccount'), withStore && claim.vendor_name)}
                  </Caption>
                  <Text size="caption" numberOfLines={2} className="text-app-text-muted">
                    {joined(claim.reason_label, placedLabel(t, claim.created_at))}
                  </Text>
                  <StatusBadge {...returnBadge(t, claim.status)} />
                </VStack>
              }
              amount={t('orders:units', { count: claim.item_count })}
              onPress={() => onOpen(claim.return_request_id)}
            />
          ))}
        </RowGroup>
      )}
    </ListBody>
  );
}
