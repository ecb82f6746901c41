import { useLocalSearchParams } from 'expo-router';

import { AdminOrderScreen } from '@/features/admin/orders/screens/AdminOrderScreen';
import { Page } from '@/shell/Page';

export default function AdminOrderRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <Page at="/admin/orders/[id]">{(place) => <AdminOrderScreen key={id} {...place} orderId={id} />}</Page>;
}
