import { Page } from '@/shell/Page';

export default function AdminRoute() {
  return <Page at="/admin" />;
}
