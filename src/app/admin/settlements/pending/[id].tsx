import { Page } from '@/shell/Page';

export default function AdminPendingSettlementRoute() {
  return <Page at="/admin/settlements/pending/[id]" />;
}
