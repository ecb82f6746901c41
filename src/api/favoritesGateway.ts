import { addFavorite, listFavorites, mergeDeviceFavorites, removeFavorite } from '@/api/favorites/favorites';
import type { ProductSummary } from '@/api/types/productSummary';

/** A favourite as the device keeps it too, so that the list can be drawn without asking. */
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

/** The account's favourites; every change answers with all of them. */
export type FavoritesGateway = {
  read: () => Promise<Favorite[]>;
  add: (productId: string) => Promise<Favorite[]>;
  remove: (productId: string) => Promise<Favorite[]>;
  /** `dropped` are the products that the account didn't take. */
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
