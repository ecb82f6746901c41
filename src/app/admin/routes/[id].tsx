import { useLocalSearchParams } from 'expo-router';

import { AdminClosedRouteScreen } from '@/features/admin/boards/screens/AdminClosedRouteScreen';
import { Page } from '@/shell/Page';

export default function AdminClosedRouteRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <Page at="/admin/routes/[id]">{(place) => <AdminClosedRouteScreen key={id} {...place} routeId={id} />}</Page>;
}
