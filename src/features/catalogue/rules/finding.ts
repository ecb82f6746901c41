import type { Store } from '@/api/types/store';
import { compareText } from '@/core/format/locale';
import { mentions } from '@/core/format/mentions';

/** Whether any of the filters is set. */
export const narrows = (filters: Record<string, unknown>) =>
  Object.values(filters).some((value) =>
    Array.isArray(value) ? value.length > 0 : value !== undefined && value !== false && value !== '',
  );

export const byName = <Item extends { name: string }>(items: Item[]) =>
  [...items].sort((one, other) => compareText(one.name, other.name));

/** The stores whose name or pickup place matches the search. With a `slug`, only that store is considered. */
export const storesFound = <Found extends Pick<Store, 'slug' | 'name' | 'pickup_line'>>(
  stores: Found[],
  slug: string | null,
  search: string,
) =>
  stores.filter((store) => (slug === null || store.slug === slug) && mentions([store.name, store.pickup_line], search));
