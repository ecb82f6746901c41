import { useReadVendorClosing } from '@/api/vendor-store/vendor-store';

/** Read at every visit: no signal tells when another phone of the store has closed it. */
export const useStoreClosing = () => useReadVendorClosing({ query: { staleTime: 0 } });
