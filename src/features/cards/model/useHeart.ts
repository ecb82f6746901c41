import { asFavorite } from '@/api/favoritesGateway';
import type { ProductSummary } from '@/api/types/productSummary';
import { useFavorites } from '@/features/favorites/model/FavoritesProvider';

export function useHeart(product: ProductSummary) {
  const { isFavorite, toggle } = useFavorites();
  return {
    favorite: isFavorite(product.id),
    // If it fails, the heart goes back, and the favourites' page shows the failure.
    onToggle: () => void toggle(asFavorite(product)).catch(() => undefined),
  };
}
