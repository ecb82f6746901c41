import { Page } from '@/shell/Page';

export default function AdminProductRoute() {
  return <Page at="/admin/products/[id]" />;
}
