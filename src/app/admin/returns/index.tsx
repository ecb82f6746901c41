import { Page } from '@/shell/Page';

export default function AdminReturnsRoute() {
  return <Page at="/admin/returns" />;
}
