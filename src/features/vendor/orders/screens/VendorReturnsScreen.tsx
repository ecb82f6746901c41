import type { ReturnStatus } from '@/api/types/returnStatus';
import { useListVendorReturns } from '@/api/vendor-returns/vendor-returns';
import { useTranslation } from '@/core/format/translation';
import { useListFilters } from '@/core/listFilters';
import { ReturnsFilters } from '@/features/vendor/orders/parts/ReturnsFilters';
import { ReturnsList } from '@/features/vendor/orders/parts/ReturnsList';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';

/** The claims on a store's orders. The store can only read them. */
export function VendorReturnsScreen({ onOpen, ...place }: ScreenPlace & { onOpen: (id: string) => void }) {
  const { t } = useTranslation();
  const filters = useListFilters<ReturnStatus>();
  const list = useListVendorReturns(filters.params);
  return (
    <Screen
      {...place}
      title={t('vendor:returns.title')}
      subtitle={t('vendor:returns.hint')}
      measure="reading"
      topOn={list.data?.page}
      subHeader={<ReturnsFilters filters={filters} />}
    >
      <ReturnsList
        filters={filters}
        list={list}
        emptyText={t('vendor:returns.empty')}
        emptyDescription={t('vendor:returns.emptyHint')}
        onOpen={onOpen}
      />
    </Screen>
  );
}
