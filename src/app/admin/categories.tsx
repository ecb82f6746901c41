import { Page } from '@/shell/Page';

export default function AdminCategoriesRoute() {
  return <Page at="/admin/categories" />;
}
