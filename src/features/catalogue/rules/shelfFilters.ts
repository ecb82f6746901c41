import type { Translate } from '@/core/format/translation';

/** What a shopper narrows and orders a shelf by; a field that is false, empty or absent is no choice. */
export type ShelfFilterValue = {
  onOffer?: boolean;
  endsToday?: boolean;
  /** In percent. */
  minDiscount?: number;
  minRating?: number;
  minPrice?: string;
  maxPrice?: string;
  inStock?: boolean;
  isNew?: boolean;
  colors?: string[];
  /** A store's slug. */
  vendor?: string;
  sort?: 'price' | 'rating' | 'created_at';
  direction?: 'asc' | 'desc';
};

const SHELF_DRAWERS = ['suggested', 'offers', 'rating', 'price', 'stock', 'colors', 'stores', 'sort'] as const;
export type ShelfDrawer = (typeof SHELF_DRAWERS)[number];

export const shelfDrawers = (withoutStores: boolean) =>
  SHELF_DRAWERS.filter((drawer) => !withoutStores || drawer !== 'stores');

export const drawerName = (t: Translate, drawer: ShelfDrawer) => t(`home:filters.${drawer}`);

export const chosenIn = (value: ShelfFilterValue): Record<ShelfDrawer, number> => ({
  suggested: 0, // its chips count in their own drawers
  offers: held(value.onOffer, value.endsToday, value.minDiscount !== undefined),
  rating: held(value.minRating !== undefined),
  price: held(value.minPrice || value.maxPrice),
  stock: held(value.inStock, value.isNew),
  colors: value.colors?.length ?? 0,
  stores: held(value.vendor),
  sort: held(value.sort),
});

export const chosenCount = (value: ShelfFilterValue) =>
  Object.values(chosenIn(value)).reduce((sum, count) => sum + count);

export function filtersTitle(t: Translate, value: ShelfFilterValue) {
  const count = chosenCount(value);
  return count ? t('home:filters.titleWith', { count }) : t('home:filters.title');
}

const held = (...choices: unknown[]) => choices.filter(Boolean).length;
