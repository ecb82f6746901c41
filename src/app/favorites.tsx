import { FavoritesScreen } from '@/features/favorites/screens/FavoritesScreen';
import { HOME_PATH, offersHref, productHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function FavoritesRoute() {
  const { push, dismissTo } = useGuardedRouter();
  return (
    <Page at="/favorites">
      {(place) => (
        <FavoritesScreen
          {...place}
          onBrowse={() => dismissTo(HOME_PATH)}
          onSeeOffers={() => push(offersHref())}
          onOpen={(slug) => push(productHref(slug))}
        />
      )}
    </Page>
  );
}
