import { useLocalSearchParams } from 'expo-router';

import { VendorSettlementScreen } from '@/features/vendor/money/screens/VendorSettlementScreen';
import { Page } from '@/shell/Page';

export default function VendorSettlementRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <Page at="/vendor/settlements/[id]">
      {(place) => <VendorSettlementScreen key={id} {...place} settlementId={id} />}
    </Page>
  );
}
