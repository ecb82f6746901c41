import { useLocalSearchParams } from 'expo-router';

import { AdminSettlementScreen } from '@/features/admin/money/screens/AdminSettlementScreen';
import { Page } from '@/shell/Page';

export default function AdminSettlementRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <Page at="/admin/settlements/[id]">
      {(place) => <AdminSettlementScreen key={id} {...place} settlementId={id} />}
    </Page>
  );
}
