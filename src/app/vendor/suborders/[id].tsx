import { useLocalSearchParams } from 'expo-router';

import { VendorSuborderScreen } from '@/features/vendor/orders/screens/VendorSuborderScreen';
import { Page } from '@/shell/Page';

export default function VendorSuborderRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <Page at="/vendor/suborders/[id]">{(place) => <VendorSuborderScreen key={id} {...place} suborderId={id} />}</Page>
  );
}
