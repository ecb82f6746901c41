import { useListLowStock } from '@/api/admin-stock/admin-stock';
import { useSession } from '@/core/session/SessionProvider';
import { useInvoicesAttention } from '@/features/invoicing/model/useInvoicesAttention';
import { useWaitingSupport } from '@/features/messaging/model/useWaitingSupport';
import type { MenuCounts } from '@/shell/tabs/adminSections';

/** The numbers beside the menu's entries. One that can't be fetched is left out. */
export function useMenuCounts(): MenuCounts {
  const { can } = useSession();
  const low = useListLowStock({ query: { enabled: can('stock.read') } });
  return { lowStock: low.data?.length, support: useWaitingSupport(), invoices: useInvoicesAttention() };
}
