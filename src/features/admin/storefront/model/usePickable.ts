import { keepPreviousData } from '@tanstack/react-query';
import { useState } from 'react';

import { useListAdminCategories, useListAdminProducts } from '@/api/admin-catalogue/admin-catalogue';
import { useSettled } from '@/core/useSettled';
import { onlyActive } from '@/features/admin/storefront/rules/storefront';

/** The server's maximum. */
const PAGE = { per_page: 100 };

export const useActiveCategories = () => onlyActive(useListAdminCategories().data ?? []);

/** Our own products that can be picked: the first page, or the result of the search. */
export function usePickableProducts() {
  const [text, ask] = useState('');
  const sought = useSettled(text.trim());
  const found = useListAdminProducts({ ...PAGE, search: sought }, { query: { placeholderData: keepPreviousData } });
  return { products: found.data?.items ?? [], search: { ask, failed: found.isError, retry: found.refetch } };
}
