import { type QueryKey, useQueryClient } from '@tanstack/react-query';

/** Reads these again, and waits for those that are on view. */
export function useReread(...keys: QueryKey[]) {
  const cache = useQueryClient();
  return () => Promise.all(keys.map((queryKey) => cache.invalidateQueries({ queryKey })));
}
