import { Page } from '@/shell/Page';

export default function AdminOffersRoute() {
  return <Page at="/admin/offers" />;
}
