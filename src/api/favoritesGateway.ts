import { addFavorite, listFavorites, mergeDeviceFavorites, removeFavorite } from '@/api/favorites/favorites';
import type { ProductSummary } from '@/api/types/productSummary';

/** A favourite with all that its card shows, so that a guest's list can be drawn before the server answers. */
export type Favorite = {
  id: string;
  name: string;
  description: string | null;
  slug: string;
  vendorName: string;
  imageUrl: string | null;
  priceFrom: string;
  currency: string;
  inStock: boolean;
  rating: number | null;
};

/** Reads and changes the account's favourites. Each change answers with all of them. */
export type FavoritesGateway = {
  read: () => Promise<Favorite[]>;
  add: (productId: string) => Promise<Favorite[]>;
  remove: (productId: string) => Promise<Favorite[]>;
  /** `dropped` are the products that aren't sold any more. */
  merge: (productIds: string[]) => Promise<{ products: Favorite[]; dropped: string[] }>;
};

export const favoritesGateway: FavoritesGateway = {
  read: async () => (await listFavorites()).map(asFavorite),
  add: async (product_id) => (await addFavorite({ product_id })).map(asFavorite),
  remove: async (productId) => (await removeFavorite(productId)).map(asFavorite),
  async merge(product_ids) {
    const { products, dropped } = await mergeDeviceFavorites({ product_ids });
    return { products: products.map(asFavorite), dropped };
  },
};

export const asFavorite = (product: ProductSummary): Favorite => ({
  id: product.id,
  name: product.name,
  description: product.description ?? null,
  slug: product.slug,
  vendorName: product.vendor.name,
  imageUrl: product.image_url,
  priceFrom: product.price_from,
  currency: product.currency,
  inStock: product.in_stock,
  rating: product.rating,
});
