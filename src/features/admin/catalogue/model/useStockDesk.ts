import { useDeferredValue, useState } from 'react';

import { useListAdminProducts } from '@/api/admin-catalogue/admin-catalogue';
import { useListLowStock } from '@/api/admin-stock/admin-stock';
import { useListFilters } from '@/core/listFilters';
import { lowStockMatching, stockRows, type StockView } from '@/features/admin/catalogue/rules/stock';

/** The server sends low stock as one list, which is searched here. All variants come in pages, searched by the server. */
export function useStockDesk() {
  const [view, setView] = useState<StockView>('low');
  const filters = useListFilters();
  const search = useDeferredValue(filters.search); // the typed letter appears before a thousand rows are filtered
  const low = useListLowStock();
  const products = useListAdminProducts(filters.params, { query: { enabled: view === 'all' } });

  const shown =
    view === 'low'
      ? { list: low, rows: low.data && lowStockMatching(low.data, search), pages: undefined }
      : { list: products, rows: products.data && stockRows(products.data.items), pages: products.data };

  return {
    ...shown,
    filters,
    view,
    pickView: (picked: StockView) => {
      setView(picked);
      filters.setPage(1);
    },
  };
}
