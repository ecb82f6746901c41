import { useLocalSearchParams } from 'expo-router';

import { AdminReturnScreen } from '@/features/admin/returns/screens/AdminReturnScreen';
import { Page } from '@/shell/Page';

export default function AdminReturnRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <Page at="/admin/returns/[id]">{(place) => <AdminReturnScreen key={id} {...place} returnId={id} />}</Page>;
}
