import { useReadInvoicingStatus } from '@/api/invoicing/invoicing';
import { useSession } from '@/core/session/SessionProvider';

/** How many vouchers need somebody; nothing until that is known, or for an account that may not read them. */
export function useInvoicesAttention() {
  const reads = useSession().can('invoices.read');
  const { data } = useReadInvoicingStatus({ query: { enabled: reads } });
  return reads ? data?.attention : undefined;
}
