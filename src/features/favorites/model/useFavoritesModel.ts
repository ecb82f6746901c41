import type { Favorite, FavoritesGateway } from '@/api/favoritesGateway';
import { FAVORITES_KEY } from '@/core/server/realtimeQueries';
import { useShopper } from '@/core/session/SessionProvider';
import type { StorageSlot } from '@/core/storage/storage';
import { useShopperList } from '@/features/cart/model/useShopperList';
import { isFavorite } from '@/features/favorites/rules/favorites';

export type FavoritesModel = ReturnType<typeof useFavoritesModel>;

/** The app's one list of favourites. `FavoritesProvider` runs this; components read it through `useFavorites`. */
export function useFavoritesModel({ gateway, storage }: { gateway: FavoritesGateway; storage: StorageSlot }) {
  const onAccount = useShopper();
  const list = useShopperList<Favorite, number>({
    queryKey: FAVORITES_KEY,
    read: gateway.read,
    storage,
    isItem: isFavorite,
    merge: async (guestFavorites) => {
      const { products, dropped } = await gateway.merge(guestFavorites.map(({ id }) => id));
      return { items: products, notice: dropped.length || null };
    },
  });
  const { items: products, notice, change, setOnDevice, setNotice, ...reading } = list;
  const isSaved = (productId: string) => products.some(({ id }) => id === productId);

  return {
    ...reading,
    /** The newest first. */
    products,
    /** How many of a guest's favourites weren't merged at sign-in, as they aren't sold any more. */
    dropped: notice ?? 0,
    dismissMerge: () => setNotice(null),
    count: products.length,
    isFavorite: isSaved,

    /** Rejects when the server refuses it. */
    toggle: async (favorite: Favorite) => {
      const { id } = favorite;
      const saved = isSaved(id);
      const toggled = (former: Favorite[]) => {
        const others = former.filter((one) => one.id !== id);
        return saved ? others : [favorite, ...others];
      };
      if (!onAccount) await setOnDevice(toggled);
      else await change(() => (saved ? gateway.remove(id) : gateway.add(id)), { optimistic: toggled });
    },
  };
}
