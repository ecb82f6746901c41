import { Page } from '@/shell/Page';

export default function AdminCouriersRoute() {
  return <Page at="/admin/couriers" />;
}
