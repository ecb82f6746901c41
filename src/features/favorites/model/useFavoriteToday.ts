import { useEffect, useEffectEvent } from 'react';

import { useGetProduct } from '@/api/catalogue/catalogue';
import { asFavorite, type Favorite } from '@/api/favoritesGateway';
import { same } from '@/core/same';
import { apiStatus } from '@/core/server/failure';
import { useShopper } from '@/core/session/SessionProvider';
import { useFavorites } from '@/features/favorites/model/FavoritesProvider';

/** Updates the price and stock of a guest's favourite. A product that isn't sold any more counts as sold out. */
export function useFavoriteToday(favorite: Favorite) {
  const { renewOnDevice } = useFavorites();
  const { data, error } = useGetProduct(favorite.slug, { query: { enabled: !useShopper() } });
  const gone = apiStatus(error) === 404;
  const now = gone ? { ...favorite, inStock: false } : data ? asFavorite(data) : favorite;
  const outOfDate = !same(now, favorite);
  const renew = useEffectEvent(() => renewOnDevice((one) => (one.id === now.id ? now : one)));

  useEffect(() => {
    if (outOfDate) renew();
  }, [outOfDate, favorite]);
}
