import { useProductFeed } from '@/api/useProductFeed';

/** The catalogue without its offers, which a rail above it already shows. */
export function useDealsThenRest(enabled = true) {
  const { items, isLoadingMore, isError, more, retry } = useProductFeed({ enabled });
  const rest = items.filter((product) => product.compare_at_from === null);
  return { rest, isLoadingMore, isError, more, retry };
}
