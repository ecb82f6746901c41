import { useState } from 'react';

import {
  useListAdminOrders,
  useListAdminOrderStores,
  useListStoreCancellations,
} from '@/api/admin-orders/admin-orders';
import { useTranslation } from '@/core/format/translation';
import { useDayRange, useListFilters } from '@/core/listFilters';
import {
  adminOrderFilters,
  type AdminOrderFilterValues,
  filtersQuery,
  NO_ADMIN_ORDER_FILTERS,
} from '@/features/admin/orders/rules/filters';

export type OrdersTab = ReturnType<typeof useOrdersTab>;

/** All orders or, in the other segment, the parts that stores cancelled. Both share search, days and page. */
export function useOrdersTab() {
  const { t } = useTranslation();
  const { search, searchFor, params, setPage } = useListFilters<never>();
  const days = useDayRange(() => setPage(1));
  const [values, setValues] = useState(NO_ADMIN_ORDER_FILTERS);
  const [segment, setSegment] = useState<'all' | 'cancels'>('all');
  const showsAll = segment === 'all';

  const query = { ...params, ...days.window };
  const orders = useListAdminOrders({ ...query, ...filtersQuery(values) }, { query: { enabled: showsAll } });
  const cancellations = useListStoreCancellations(query, { query: { enabled: !showsAll } });
  const cancelled = useListStoreCancellations({ per_page: 1 }).data?.total;
  const stores = useListAdminOrderStores().data ?? [];
  const choices = showsAll ? adminOrderFilters(t, stores) : [];
  const chosen = choices.filter(({ key }) => values[key]);
  const pages = (showsAll ? orders : cancellations).data;

  const clearFilters = () => {
    setValues(NO_ADMIN_ORDER_FILTERS);
    days.clear();
  };

  return {
    segment,
    show: (key: typeof segment) => {
      setSegment(key);
      setPage(1);
    },
    orders,
    cancellations,
    cancelled,
    total: pages?.total ?? 0,
    searchFor,
    days,
    choices,
    chosen,
    values,
    filter: (key: keyof AdminOrderFilterValues, value: string) => {
      setValues({ ...values, [key]: value });
      setPage(1);
    },
    clearFilters,
    /** Props for the `ListBody` of both segments. */
    listed: {
      search,
      pages,
      setPage,
      filtered: chosen.length > 0 || days.dated,
      unmatched: t('admin:orders.noneFiltered'),
      onClear: () => {
        clearFilters();
        searchFor('');
      },
    },
  };
}
