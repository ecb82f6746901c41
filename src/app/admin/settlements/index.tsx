import { AdminSettlementsScreen } from '@/features/admin/money/screens/AdminSettlementsScreen';
import { adminHref, recordHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function AdminSettlementsRoute() {
  const { push } = useGuardedRouter();
  const desk = adminHref('settlements');
  return (
    <Page at="/admin/settlements">
      {(place) => (
        <AdminSettlementsScreen
          {...place}
          onOpenStore={(id) => push(recordHref(`${desk}/pending`, id))}
          onOpenSettlement={(id) => push(recordHref(desk, id))}
        />
      )}
    </Page>
  );
}
