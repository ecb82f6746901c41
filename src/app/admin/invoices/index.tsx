import { Page } from '@/shell/Page';

export default function AdminInvoicesRoute() {
  return <Page at="/admin/invoices" />;
}
