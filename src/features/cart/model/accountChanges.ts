import type { QueryClient } from '@tanstack/react-query';

import { sessionNumber } from '@/core/session/sessionNumber';

/** Makes changes of a cached list that the account holds; the server answers each with the whole of it. */
export function accountChanges<Item>(
  cache: QueryClient,
  queryKey: readonly string[],
  onFailure: (failure: unknown) => void,
) {
  let running = 0;
  let doubtful = false;

  return async (work: () => Promise<Item[]>) => {
    const begun = sessionNumber();
    void cache.cancelQueries({ queryKey }); // what is being read knows nothing of the change
    running += 1;
    try {
      const items = await work();
      if (begun === sessionNumber()) cache.setQueryData(queryKey, items);
    } catch (failure) {
      doubtful = true; // only its answer may have got lost
      if (begun === sessionNumber()) onFailure(failure);
      throw failure;
    } finally {
      running -= 1;
      doubtful ||= running > 0; // of changes made side by side, nobody knows whose answer has them all
      if (doubtful) void cache.invalidateQueries({ queryKey });
      doubtful &&= running > 0;
    }
  };
}
