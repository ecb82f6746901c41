import { AdminSupportScreen } from '@/features/admin/support/screens/AdminSupportScreen';
import { adminHref, recordHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function AdminSupportRoute() {
  const { push } = useGuardedRouter();
  return (
    <Page at="/admin/support">
      {(place) => <AdminSupportScreen {...place} onOpen={(id) => push(recordHref(adminHref('support'), id))} />}
    </Page>
  );
}
