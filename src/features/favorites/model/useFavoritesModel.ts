import type { Favorite, FavoritesGateway } from '@/api/favoritesGateway';
import { FAVORITES_KEY } from '@/core/server/realtimeQueries';
import { useShopper } from '@/core/session/SessionProvider';
import type { StorageSlot } from '@/core/storage/storage';
import { useShopperList } from '@/features/cart/model/useShopperList';
import { isFavorite } from '@/features/favorites/rules/favorites';

export type FavoritesModel = ReturnType<typeof useFavoritesModel>;

/** Run once, by `FavoritesProvider`; everybody else reads it through `useFavorites`. */
export function useFavoritesModel({ gateway, storage }: { gateway: FavoritesGateway; storage: StorageSlot }) {
  const onAccount = useShopper();
  const list = useShopperList<Favorite, number>({
    queryKey: FAVORITES_KEY,
    read: gateway.read,
    storage,
    isItem: isFavorite,
    merge: async (brought) => {
      const { products, dropped } = await gateway.merge(brought.map(({ id }) => id));
      return { items: products, notice: dropped.length || null };
    },
  });
  const { items: products, notice, change, setOnDevice, setNotice, ...reading } = list;
  const holds = (productId: string) => products.some(({ id }) => id === productId);

  return {
    ...reading,
    /** The newest first. */
    products,
    /** How many of the device's the account didn't take. */
    dropped: notice ?? 0,
    dismissMerge: () => setNotice(null),
    count: products.length,
    isFavorite: holds,

    /** Rejects when it is refused, and shows the list as it was. */
    toggle: async (favorite: Favorite) => {
      const { id } = favorite;
      const present = holds(id);
      const toggled = (former: Favorite[]) => {
        const others = former.filter((one) => one.id !== id);
        return present ? others : [favorite, ...others];
      };
      if (!onAccount) await setOnDevice(toggled);
      else await change(() => (present ? gateway.remove(id) : gateway.add(id)), { optimistic: toggled });
    },
  };
}
