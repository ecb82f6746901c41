import { useListVendorProducts } from '@/api/vendor-catalog/vendor-catalog';
import { useWhileInFront } from '@/core/useWhileInFront';

/** How many of the store's products are on offer; nothing until that is known. */
export const useLiveOffers = () =>
  useListVendorProducts({ discounted: true, per_page: 1 }, useWhileInFront()).data?.total;
