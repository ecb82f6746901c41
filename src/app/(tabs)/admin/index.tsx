import { AdminPanelScreen } from '@/features/admin/panel/screens/AdminPanelScreen';
import { adminHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function AdminRoute() {
  const { push } = useGuardedRouter();
  return (
    <Page at="/admin">{(place) => <AdminPanelScreen {...place} onOpen={(section) => push(adminHref(section))} />}</Page>
  );
}
