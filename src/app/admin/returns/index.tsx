import { AdminReturnsScreen } from '@/features/admin/returns/screens/AdminReturnsScreen';
import { adminHref, recordHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function AdminReturnsRoute() {
  const { push } = useGuardedRouter();
  const open = (id: string) => push(recordHref(adminHref('returns'), id));
  return <Page at="/admin/returns">{(place) => <AdminReturnsScreen {...place} onOpen={open} />}</Page>;
}
