import { useLocalSearchParams } from 'expo-router';

import { AdminPendingSettlementScreen } from '@/features/admin/money/screens/AdminPendingSettlementScreen';
import { adminHref, recordHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function AdminPendingSettlementRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { replace } = useGuardedRouter();
  const show = (settlementId: string) => replace(recordHref(adminHref('settlements'), settlementId));
  return (
    <Page at="/admin/settlements/pending/[id]">
      {(place) => <AdminPendingSettlementScreen key={id} {...place} vendorId={id} onClosed={show} />}
    </Page>
  );
}
