import { CourierRouteScreen } from '@/features/courier/screens/CourierRouteScreen';
import { Page } from '@/shell/Page';

export default function CourierRoute() {
  return (
    <Page at="/courier">
      {(place) => <CourierRouteScreen {...place} onBrowse={() => place.onTabSelect?.('available')} />}
    </Page>
  );
}
