import { keepPreviousData, useInfiniteQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { getListProductsQueryKey, listProducts } from '@/api/catalogue/catalogue';
import type { ListProductsParams } from '@/api/types/listProductsParams';
import type { ProductSummary } from '@/api/types/productSummary';
import { feedStaleTime } from '@/core/server/cache';

export type ProductFeedQuery = {
  category?: string;
  search?: string;
  vendor?: string;
  minPrice?: number | string | null;
  maxPrice?: number | string | null;
  minRating?: number | null;
  onOffer?: boolean;
  endsToday?: boolean;
  minDiscount?: number | null;
  inStock?: boolean;
  isNew?: boolean;
  colors?: string[];
  sort?: string;
  direction?: string;
  perPage?: number;
  /** False sends no request. */
  enabled?: boolean;
};

export type ProductFeed = ReturnType<typeof useProductFeed>;

/** An endless list of products, in a new random order for each mounted view. Without a query it lists all products. */
export function useProductFeed({ enabled = true, ...query }: ProductFeedQuery = {}) {
  const cache = useQueryClient();
  const [seed] = useState(newSeed);
  const params = { ...asParams(query), seed };
  const queryKey = [...getListProductsQueryKey(params), 'feed'];

  const feed = useInfiniteQuery({
    queryKey,
    queryFn: ({ pageParam: page, signal }) => listProducts({ ...params, page }, signal),
    initialPageParam: 1,
    getNextPageParam: ({ page, total_pages }) => (page < total_pages ? page + 1 : undefined),
    placeholderData: keepPreviousData,
    staleTime: feedStaleTime,
    enabled,
  });

  // Each view has its own seed, so nobody would use this cache entry again.
  useEffect(() => () => cache.removeQueries({ predicate: shuffledBy(seed) }), [cache, seed]);

  return {
    items: listedOnce(feed.data?.pages.flatMap(({ items }) => items) ?? []),
    total: feed.data?.pages[0]?.total ?? 0,
    isLoading: feed.isLoading,
    isError: feed.isLoadingError,
    hasMore: feed.hasNextPage,
    isLoadingMore: feed.isFetchingNextPage,
    more: () => {
      const state = cache.getQueryState(queryKey);
      const fetching = state?.fetchStatus === 'fetching';
      // A list may ask twice before it renders again.
      if (!feed.hasNextPage || (fetching && state?.fetchMeta?.fetchMore)) return;
      const fetchNext = () => void feed.fetchNextPage({ cancelRefetch: false });
      if (!fetching) return fetchNext();
      // Wait for a running refetch: fetching the next page would cancel it and leave old prices. If the view is unmounted
      // meanwhile, its cache entry is gone.
      void feed.refetch({ cancelRefetch: false }).then(() => cache.getQueryState(queryKey) && fetchNext());
    },
    retry: () => void feed.refetch(),
  };
}

/** Removes duplicates: a product can be on two pages if the catalogue changes in between, or in two feeds. */
export function listedOnce(products: ProductSummary[], besides?: string) {
  const listed = new Set([besides]);
  return products.filter(({ id }) => !listed.has(id) && listed.add(id));
}

/** Up to eight digits and lower-case letters. */
const newSeed = () => Math.random().toString(36).slice(2, 10);

const shuffledBy =
  (seed: string) =>
  ({ queryKey: [, params] }: { queryKey: readonly unknown[] }) =>
    (params as ListProductsParams | undefined)?.seed === seed;

const asParams = (query: ProductFeedQuery): ListProductsParams => ({
  category: query.category,
  search: query.search,
  vendor: query.vendor,
  min_price: query.minPrice,
  max_price: query.maxPrice,
  min_rating: query.minRating,
  on_offer: query.onOffer || undefined,
  ends_today: query.endsToday || undefined,
  min_discount: query.minDiscount,
  in_stock: query.inStock || undefined,
  is_new: query.isNew || undefined,
  colors: query.colors?.length ? query.colors : undefined,
  sort: query.sort,
  direction: query.direction,
  per_page: query.perPage ?? 24,
});
