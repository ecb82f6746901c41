import { keepPreviousData } from '@tanstack/react-query';
import { useState } from 'react';

import { useCountStoreThreads, useListStoreThreads } from '@/api/threads-admin/threads-admin';
import { useTranslation } from '@/core/format/translation';
import { useListFilters } from '@/core/listFilters';

export const SIDES = ['waiting', 'answered'] as const;
type Side = (typeof SIDES)[number];

const KEEPS_PREVIOUS = { query: { placeholderData: keepPreviousData } };

/** Customers' questions to all stores or to one, either those that wait for an answer or the answered ones. */
export function useStoreChats() {
  const { t } = useTranslation();
  const { search, params, searchFor, filterBy, setPage } = useListFilters<Side>();
  const { status: side = 'waiting', ...paging } = params;
  const [store, setStore] = useState({ value: '', label: '' });

  const list = useListStoreThreads(
    { ...paging, waiting: side === 'waiting', ...(store.value && { vendor_id: store.value }) },
    KEEPS_PREVIOUS,
  );
  const tallies = useCountStoreThreads({ search: paging.search }, KEEPS_PREVIOUS).data ?? [];
  const counted = tallies.map((tally) => ({
    value: tally.vendor_id,
    label: tally.vendor_name,
    count: tally[side],
    caption: t('results', { count: tally[side] }),
  }));
  // The chosen store may have no results for a search, but its chip still needs its name.
  const missing = store.value && !counted.some(({ value }) => value === store.value) ? [store] : [];
  const stores = [{ value: '', label: t('store:all') }, ...counted, ...missing];

  const chooseStore = (id: string) => {
    setStore(stores.find(({ value }) => value === id)!);
    setPage(1);
  };
  return {
    list,
    search,
    searchFor,
    page: paging.page,
    setPage,
    side,
    chooseSide: filterBy,
    stores,
    storeId: store.value,
    chooseStore,
    clear: () => {
      searchFor('');
      chooseStore('');
    },
  };
}
