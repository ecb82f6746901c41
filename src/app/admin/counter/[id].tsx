import { useLocalSearchParams } from 'expo-router';

import { AdminCounterSaleScreen } from '@/features/counter/screens/AdminCounterSaleScreen';
import { Page } from '@/shell/Page';

export default function AdminCounterSaleRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <Page at="/admin/counter/[id]">{(place) => <AdminCounterSaleScreen key={id} {...place} saleId={id} />}</Page>;
}
