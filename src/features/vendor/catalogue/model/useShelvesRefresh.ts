import { useQueryClient } from '@tanstack/react-query';

import {
  getGetVendorProductQueryKey,
  getListVendorProductsQueryKey,
  getListVendorShelvesQueryKey,
} from '@/api/vendor-catalog/vendor-catalog';

/** Has the store's shelves and every page of its products read again, and the product that has changed. */
export function useShelvesRefresh() {
  const cache = useQueryClient();
  return (productId?: string) => {
    const changed = productId ? [getGetVendorProductQueryKey(productId)] : [];
    const keys = [getListVendorShelvesQueryKey(), getListVendorProductsQueryKey(), ...changed];
    return Promise.all(keys.map((queryKey) => cache.invalidateQueries({ queryKey })));
  };
}
