import type { Category } from '@/api/types/category';
import type { PanelCategory } from '@/api/types/panelCategory';
import { compareText } from '@/core/format/locale';
import { mentions } from '@/core/format/mentions';
import type { SortDirection } from '@/core/listFilters';

const CATEGORY_SORTS = ['name', 'slug', 'commission_pct', 'product_count'] as const;

export type CategorySort = (typeof CATEGORY_SORTS)[number];

export function categoriesListed<Row extends Pick<PanelCategory, CategorySort>>(
  categories: readonly Row[],
  search: string,
  sort: CategorySort,
  direction: SortDirection,
) {
  const compare = (a: Row, b: Row) =>
    sort === 'name' || sort === 'slug' ? compareText(a[sort], b[sort]) : Number(a[sort]) - Number(b[sort]);
  return categories
    .filter(({ name, slug }) => mentions([name, slug], search))
    .sort((a, b) => (direction === 'asc' ? compare(a, b) : compare(b, a)));
}

/** Sorted as the shop shows them. */
export const categoriesShelved = <Row extends Pick<PanelCategory, 'position' | 'name'>>(categories: readonly Row[]) =>
  [...categories].sort((a, b) => a.position - b.position || compareText(a.name, b.name));

type Pictured = Pick<Category, 'slug' | 'image_url'>;

/** The category's own picture, or else the one that the shop shows for it. */
export const categoryPicture = (category: Pictured, shown: readonly Pictured[]) =>
  category.image_url ?? shown.find(({ slug }) => slug === category.slug)?.image_url ?? null;
