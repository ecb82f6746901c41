import { keepPreviousData } from '@tanstack/react-query';
import { useState } from 'react';

import { useListAdminCategories, useListAdminProducts } from '@/api/admin-catalogue/admin-catalogue';
import { useSettled } from '@/core/useSettled';
import { onlyActive } from '@/features/admin/storefront/rules/storefront';

/** The most that one page may hold. */
const PAGE = { per_page: 100 };

export const useActiveCategories = () => onlyActive(useListAdminCategories().data ?? []);

/** The first products of the shop's own, or those that `search` finds among all. */
export function usePickableProducts() {
  const [text, ask] = useState('');
  const sought = useSettled(text.trim());
  const found = useListAdminProducts({ ...PAGE, search: sought }, { query: { placeholderData: keepPreviousData } });
  return { products: found.data?.items ?? [], search: { ask, failed: found.isError, retry: found.refetch } };
}
