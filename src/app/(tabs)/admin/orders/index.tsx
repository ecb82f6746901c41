import { AdminOrdersScreen } from '@/features/admin/orders/screens/AdminOrdersScreen';
import { adminHref, recordHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function AdminOrdersRoute() {
  const { push } = useGuardedRouter();
  const open = (id: string) => push(recordHref(adminHref('orders'), id));
  return <Page at="/admin/orders">{(place) => <AdminOrdersScreen {...place} onOpen={open} />}</Page>;
}
