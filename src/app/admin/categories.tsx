import { AdminCategoriesScreen } from '@/features/admin/catalogue/screens/AdminCategoriesScreen';
import { adminShelfHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function AdminCategoriesRoute() {
  const { push } = useGuardedRouter();
  const open = (slug: string) => push(adminShelfHref(slug));
  return <Page at="/admin/categories">{(place) => <AdminCategoriesScreen {...place} onOpenProducts={open} />}</Page>;
}
