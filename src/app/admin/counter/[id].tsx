import { Page } from '@/shell/Page';

export default function AdminCounterSaleRoute() {
  return <Page at="/admin/counter/[id]" />;
}
