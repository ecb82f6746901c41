import { useListCategories, useReadHome } from '@/api/catalogue/catalogue';
import type { Translate } from '@/core/format/translation';

/** Suggestions for the search field: the featured products, then the categories. */
export function useSearchHints(t: Translate) {
  const { data: home } = useReadHome();
  const { data: categories = [] } = useListCategories();
  return [...(home?.featured ?? []), ...categories].map(({ name }) => ({ text: t('home:searchHint', { name }), name }));
}
