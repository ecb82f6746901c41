import { useLocalSearchParams } from 'expo-router';

import { AdminInvoiceScreen } from '@/features/admin/invoices/screens/AdminInvoiceScreen';
import { adminHref, recordHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function AdminInvoiceRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { replace } = useGuardedRouter();
  const open = (other: string) => replace(recordHref(adminHref('invoices'), other));
  return (
    <Page at="/admin/invoices/[id]">
      {(place) => <AdminInvoiceScreen key={id} {...place} documentId={id} onOpen={open} />}
    </Page>
  );
}
