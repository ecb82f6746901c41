import { Page } from '@/shell/Page';

export default function AdminReturnRoute() {
  return <Page at="/admin/returns/[id]" />;
}
