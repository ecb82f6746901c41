import { useLocalSearchParams } from 'expo-router';

import { AdminProductScreen } from '@/features/admin/catalogue/screens/AdminProductScreen';
import { Page } from '@/shell/Page';

export default function AdminProductRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <Page at="/admin/products/[id]">{(place) => <AdminProductScreen key={id} {...place} productId={id} />}</Page>;
}
