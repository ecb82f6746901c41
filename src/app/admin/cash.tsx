import { Page } from '@/shell/Page';

export default function AdminCashRoute() {
  return <Page at="/admin/cash" />;
}
