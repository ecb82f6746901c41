import { Page } from '@/shell/Page';

export default function AdminProductsRoute() {
  return <Page at="/admin/products" />;
}
