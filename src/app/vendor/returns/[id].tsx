import { useLocalSearchParams } from 'expo-router';

import { VendorReturnScreen } from '@/features/vendor/orders/screens/VendorReturnScreen';
import { Page } from '@/shell/Page';

export default function VendorReturnRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <Page at="/vendor/returns/[id]">{(place) => <VendorReturnScreen key={id} {...place} returnId={id} />}</Page>;
}
