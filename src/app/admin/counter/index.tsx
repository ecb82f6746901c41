import { AdminCounterScreen } from '@/features/counter/screens/AdminCounterScreen';
import { adminHref, recordHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function AdminCounterRoute() {
  const { push } = useGuardedRouter();
  const open = (id: string) => push(recordHref(adminHref('counter'), id));
  return <Page at="/admin/counter">{(place) => <AdminCounterScreen {...place} onOpen={open} />}</Page>;
}
