import { listedOnce, useProductFeed, type ProductFeed } from '@/api/useProductFeed';

/** The products listed below a product: first its category, then the whole catalogue. */
export function useRelatedFeed(category: string, productId: string): ProductFeed {
  const related = useProductFeed({ category });
  const exhausted = !related.isLoading && !related.hasMore;
  const others = useProductFeed({ enabled: exhausted });

  return {
    items: listedOnce([...related.items, ...others.items], productId),
    total: Math.max((exhausted ? others : related).total - 1, 0),
    isLoading: related.isLoading,
    isError: related.isError,
    hasMore: !exhausted || others.isLoading || others.hasMore,
    isLoadingMore: related.isLoadingMore || others.isLoadingMore,
    more: related.hasMore ? related.more : others.more,
    retry: () => {
      related.retry();
      if (exhausted) others.retry();
    },
  };
}
