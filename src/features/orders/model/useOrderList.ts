import { keepPreviousData } from '@tanstack/react-query';

import { useListOrders } from '@/api/orders/orders';
import { OPEN_RANGE, sinceYesterday, useDayRange, useListFilters } from '@/core/listFilters';
import { useToday } from '@/design/live/useToday';
import { type Bucket, statusesOf } from '@/features/orders/rules/buckets';

/** A customer's orders, at first those of yesterday and today. */
export function useOrderList() {
  const filters = useListFilters<Bucket>();
  const bucket = filters.status || 'all';
  const rest = sinceYesterday(new Date(useToday()));
  const days = useDayRange(() => filters.setPage(1), rest);

  const list = useListOrders(
    { ...filters.params, status: statusesOf(bucket), ...days.window },
    { query: { placeholderData: keepPreviousData } },
  );
  const empty = list.data?.total === 0;
  const { neverOrdered, asking } = useNeverOrdered(empty);

  const seeAll = () => days.pick(OPEN_RANGE);
  const clear = () => {
    filters.searchFor('');
    filters.filterBy('');
    seeAll();
  };
  /** Why it is empty, should it be. */
  const lack = neverOrdered ? 'never' : days.moved ? 'unmatched' : 'recent';

  return {
    list,
    orders: asking ? undefined : list.data?.items,
    lack,
    filters,
    bucket,
    days,
    rest,
    seeAll,
    clear,
  } as const;
}

function useNeverOrdered(enabled: boolean) {
  const any = useListOrders({ page: 1, per_page: 1 }, { query: { enabled } });
  return { neverOrdered: enabled && any.data?.total === 0, asking: any.isLoading };
}
