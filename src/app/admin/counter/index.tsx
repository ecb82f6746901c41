import { Page } from '@/shell/Page';

export default function AdminCounterRoute() {
  return <Page at="/admin/counter" />;
}
