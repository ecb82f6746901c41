import { CourierDeliveredScreen } from '@/features/courier/screens/CourierDeliveredScreen';
import { Page } from '@/shell/Page';

export default function CourierDeliveredRoute() {
  return <Page at="/courier/delivered">{(place) => <CourierDeliveredScreen {...place} />}</Page>;
}
