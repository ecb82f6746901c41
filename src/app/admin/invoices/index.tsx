import { AdminInvoicesScreen } from '@/features/admin/invoices/screens/AdminInvoicesScreen';
import { adminHref, recordHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function AdminInvoicesRoute() {
  const { push } = useGuardedRouter();
  const open = (id: string) => push(recordHref(adminHref('invoices'), id));
  return <Page at="/admin/invoices">{(place) => <AdminInvoicesScreen {...place} onOpen={open} />}</Page>;
}
