import { Page } from '@/shell/Page';

export default function AdminInvoiceRoute() {
  return <Page at="/admin/invoices/[id]" />;
}
