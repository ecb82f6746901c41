import { AdminProductsScreen } from '@/features/admin/catalogue/screens/AdminProductsScreen';
import { adminHref, recordHref, SHELF_PARAM } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { useParam } from '@/shell/navigation/useParam';
import { Page } from '@/shell/Page';

export default function AdminProductsRoute() {
  const { push } = useGuardedRouter();
  const [shelf, setShelf] = useParam(SHELF_PARAM);
  const open = (id: string) => push(recordHref(adminHref('products'), id));
  return (
    <Page at="/admin/products">
      {(place) => (
        <AdminProductsScreen {...place} shelf={shelf ?? ''} onOpen={open} onAllCategories={() => setShelf(undefined)} />
      )}
    </Page>
  );
}
