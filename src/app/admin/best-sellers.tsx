import { Page } from '@/shell/Page';

export default function AdminBestSellersRoute() {
  return <Page at="/admin/best-sellers" />;
}
