import { type QueryKey, useQueryClient } from '@tanstack/react-query';

/** Has all that is cached under these keys read again, without waiting for it. */
export function useProductRefresh(keys: readonly QueryKey[]) {
  const cache = useQueryClient();
  return () => {
    for (const queryKey of keys) void cache.invalidateQueries({ queryKey });
  };
}
