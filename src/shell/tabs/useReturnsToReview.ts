import { useListVendorReturns } from '@/api/vendor-returns/vendor-returns';

/** How many returns wait for the store; nothing until that is known. */
export const useReturnsToReview = (enabled = true) =>
  useListVendorReturns({ status: 'requested', per_page: 1 }, { query: { enabled } }).data?.total;
