import { CategoriesScreen } from '@/features/catalogue/screens/CategoriesScreen';
import { productHref, SHELF_PARAM } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { useParam } from '@/shell/navigation/useParam';
import { Page } from '@/shell/Page';

export default function CategoriesRoute() {
  const { push } = useGuardedRouter();
  const [shelf, writeShelf] = useParam(SHELF_PARAM);
  return (
    <Page at="/categories">
      {(place) => (
        <CategoriesScreen
          {...place}
          linked={shelf}
          onPicked={writeShelf}
          onOpen={(slug) => push(productHref(slug))}
          onOpenPath={push}
        />
      )}
    </Page>
  );
}
