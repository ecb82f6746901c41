import { useLocalSearchParams } from 'expo-router';

import { TrackingScreen } from '@/features/orders/screens/TrackingScreen';
import { useBack } from '@/shell/frame/useBack';
import { customerHref } from '@/shell/navigation/paths';
import { useReach } from '@/shell/navigation/useReach';
import { Page } from '@/shell/Page';

export default function OrderRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const back = useBack(customerHref('orders'));
  const reach = useReach();
  return (
    <Page at="/orders/[id]">
      {(place) => (
        <TrackingScreen key={id} {...place} orderId={id} onBack={back} onToCart={() => reach(customerHref('cart'))} />
      )}
    </Page>
  );
}
