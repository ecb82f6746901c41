import { useListVendorProducts } from '@/api/vendor-catalogue/vendor-catalogue';

/** How many of the store's products are on offer; undefined until that is loaded. */
export const useLiveOffers = () => useListVendorProducts({ discounted: true, per_page: 1 }).data?.total;
