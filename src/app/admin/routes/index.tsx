import { AdminRoutesScreen } from '@/features/admin/boards/screens/AdminRoutesScreen';
import { adminHref, recordHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function AdminRoutesRoute() {
  const { push } = useGuardedRouter();
  const open = (id: string) => push(recordHref(adminHref('routes'), id));
  return <Page at="/admin/routes">{(place) => <AdminRoutesScreen {...place} onOpen={open} />}</Page>;
}
