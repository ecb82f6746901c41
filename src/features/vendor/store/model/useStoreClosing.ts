import { useReadVendorClosing } from '@/api/vendor-store/vendor-store';

const A_MINUTE = 60_000;

/**
 * Whether the store is open now. Refetched at each visit and when the store opens again: no live signal comes when
 * another phone closes it, nor when its hours begin.
 */
export const useStoreClosing = () =>
  useReadVendorClosing({
    query: { staleTime: 0, refetchInterval: ({ state }) => untilItOpens(state.data?.opens_at) },
  });

/** At least a minute, in case the server's clock is late. */
const untilItOpens = (at: string | null | undefined) => !!at && Math.max(Date.parse(at) - Date.now(), A_MINUTE);
