import { useListProducts } from '@/api/catalogue/catalogue';

export const firstOffers = (category?: string) => ({ on_offer: true, category, per_page: 12 });

/** The first products on offer, in one category or in all. */
export function useOffers(category?: string) {
  const { data, isPending, isLoadingError, refetch } = useListProducts(firstOffers(category));
  return {
    items: data?.items ?? [],
    total: data?.total ?? 0,
    isPending,
    isError: isLoadingError,
    retry: () => void refetch(),
  };
}
