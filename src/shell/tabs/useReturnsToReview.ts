import { useListVendorReturns } from '@/api/vendor-returns/vendor-returns';

/** How many returns the store has to review; undefined until that is loaded. */
export const useReturnsToReview = (enabled = true) =>
  useListVendorReturns({ status: 'requested', per_page: 1 }, { query: { enabled } }).data?.total;
