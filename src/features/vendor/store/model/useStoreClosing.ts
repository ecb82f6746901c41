import { useReadVendorClosing } from '@/api/vendor-store/vendor-store';

/** Whether the store is open now. Refetched at each visit, as no live signal comes when another phone closes the store. */
export const useStoreClosing = () => useReadVendorClosing({ query: { staleTime: 0 } });
