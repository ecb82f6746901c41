import { type QueryKey, useQueryClient } from '@tanstack/react-query';

import { leftInDoubt } from '@/core/failure';

/** Reads these again, and waits for those that are on view. */
export function useReread(...keys: QueryKey[]) {
  const cache = useQueryClient();
  return () => Promise.all(keys.map((queryKey) => cache.invalidateQueries({ queryKey })));
}

/** Waits for a change and then for `reread`, which also runs after a failure that may hide a change that was made. */
export async function rereadAfter<Answer>(change: Promise<Answer>, reread: () => Promise<unknown>) {
  const answer = await change.catch((failure: unknown) => {
    if (leftInDoubt(failure)) void reread();
    throw failure;
  });
  await reread();
  return answer;
}
