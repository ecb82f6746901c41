import { useListAdminReturns } from '@/api/admin-returns/admin-returns';
import type { ReturnStatus } from '@/api/types/returnStatus';
import { useTranslation } from '@/core/format/translation';
import { useListFilters } from '@/core/listFilters';
import { ReturnsFilters } from '@/features/vendor/orders/parts/ReturnsFilters';
import { ReturnsList } from '@/features/vendor/orders/parts/ReturnsList';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';

/** The claims of all stores. */
export function AdminReturnsScreen({ onOpen, ...place }: ScreenPlace & { onOpen: (id: string) => void }) {
  const { t } = useTranslation();
  const filters = useListFilters<ReturnStatus>();
  const list = useListAdminReturns(filters.params);
  return (
    <Screen
      {...place}
      title={t('returns:title')}
      measure="reading"
      topOn={list.data?.page}
      subHeader={<ReturnsFilters filters={filters} />}
    >
      <ReturnsList
        withStore
        filters={filters}
        list={list}
        emptyText={t('returns:admin.emptyTitle')}
        emptyDescription={t('returns:admin.emptyDescription')}
        onOpen={onOpen}
      />
    </Screen>
  );
}
