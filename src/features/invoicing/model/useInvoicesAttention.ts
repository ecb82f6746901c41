import { useReadInvoicingStatus } from '@/api/invoicing/invoicing';
import { useSession } from '@/core/session/SessionProvider';

/** The number of vouchers that need attention; undefined while it loads and without permission to read them. */
export function useInvoicesAttention() {
  const reads = useSession().can('invoices.read');
  const { data } = useReadInvoicingStatus({ query: { enabled: reads } });
  return reads ? data?.attention : undefined;
}
