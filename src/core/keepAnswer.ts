import type { QueryClient, QueryKey } from '@tanstack/react-query';

/** Shows what a change answered as the cached record; a read that is still on its way would bring the former back. */
export async function keepAnswer(cache: QueryClient, queryKey: QueryKey, record: unknown) {
  await cache.cancelQueries({ queryKey });
  cache.setQueryData(queryKey, record);
}
