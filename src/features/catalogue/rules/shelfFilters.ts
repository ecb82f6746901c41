import type { Translate } from '@/core/format/translation';

/** The filters and order of a shelf. A field that is false, empty or absent isn't set. */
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
  suggested: 0, // its chips are counted in their own groups
  offers: countSet(value.onOffer, value.endsToday, value.minDiscount !== undefined),
  rating: countSet(value.minRating !== undefined),
  price: countSet(value.minPrice || value.maxPrice),
  stock: countSet(value.inStock, value.isNew),
  colors: value.colors?.length ?? 0,
  stores: countSet(value.vendor),
  sort: countSet(value.sort),
});

export const chosenCount = (value: ShelfFilterValue) =>
  Object.values(chosenIn(value)).reduce((sum, count) => sum + count);

export function filtersTitle(t: Translate, value: ShelfFilterValue) {
  const count = chosenCount(value);
  return count ? t('home:filters.titleWith', { count }) : t('home:filters.title');
}

const countSet = (...choices: unknown[]) => choices.filter(Boolean).length;
