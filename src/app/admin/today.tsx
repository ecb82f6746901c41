import { Page } from '@/shell/Page';

export default function AdminTodayRoute() {
  return <Page at="/admin/today" />;
}
