import { AdminVendorsScreen } from '@/features/admin/vendors/screens/AdminVendorsScreen';
import { adminHref, recordHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function AdminVendorsRoute() {
  const { push } = useGuardedRouter();
  const open = (id: string) => push(recordHref(adminHref('vendors'), id));
  return <Page at="/admin/vendors">{(place) => <AdminVendorsScreen {...place} onOpen={open} />}</Page>;
}
