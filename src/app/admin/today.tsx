import { AdminTodayScreen } from '@/features/admin/boards/screens/AdminTodayScreen';
import { Page } from '@/shell/Page';

export default function AdminTodayRoute() {
  return <Page at="/admin/today">{(place) => <AdminTodayScreen {...place} />}</Page>;
}
