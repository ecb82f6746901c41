import { Page } from '@/shell/Page';

export default function AdminPromosRoute() {
  return <Page at="/admin/promos" />;
}
