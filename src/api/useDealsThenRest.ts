import { useProductFeed } from '@/api/useProductFeed';

/** The catalogue without its offers, for below a rail that shows those. */
export function useDealsThenRest(enabled = true) {
  const { items, isLoadingMore, isError, more, retry } = useProductFeed({ enabled });
  const rest = items.filter((product) => product.compare_at_from === null);
  return { rest, isLoadingMore, isError, more, retry };
}
