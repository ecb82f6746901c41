import { Page } from '@/shell/Page';

export default function AdminSettlementRoute() {
  return <Page at="/admin/settlements/[id]" />;
}
