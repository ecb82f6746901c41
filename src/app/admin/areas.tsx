import { Page } from '@/shell/Page';

export default function AdminAreasRoute() {
  return <Page at="/admin/areas" />;
}
