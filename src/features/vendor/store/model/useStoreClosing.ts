import { useReadVendorClosing } from '@/api/vendor-store/vendor-store';

const A_MINUTE = 60_000;

/**
 * Whether the store is open now. Refetched at each visit, and each minute while it waits to open: no live signal comes
 * when another phone closes the store, nor when its hours begin.
 */
export const useStoreClosing = () =>
  useReadVendorClosing({
    query: { staleTime: 0, refetchInterval: ({ state }) => !!state.data?.opens_at && A_MINUTE },
  });
