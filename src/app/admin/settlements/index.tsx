import { Page } from '@/shell/Page';

export default function AdminSettlementsRoute() {
  return <Page at="/admin/settlements" />;
}
