import { useListAdminCategories, useListAdminProducts } from '@/api/admin-catalogue/admin-catalogue';
import { onlyActive } from '@/features/admin/storefront/rules/storefront';

/** The most that one page may hold. */
const PAGE = { per_page: 100 };

export const useActiveCategories = () => onlyActive(useListAdminCategories().data ?? []);

export const usePickableProducts = () => useListAdminProducts(PAGE).data?.items ?? [];
