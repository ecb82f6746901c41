import type { QueryClient } from '@tanstack/react-query';

import { sessionNumber } from '@/core/session/sessionNumber';

/** Makes changes of a cached list that the account holds; the server answers each with the whole of it. */
export function accountChanges<Item>(
  cache: QueryClient,
  queryKey: readonly string[],
  onFailure: (failure: unknown) => void,
) {
  let running = 0;
  let crossed = false;

  /** What is expected of the change is shown until the answer comes. */
  return async (work: () => Promise<Item[]>, expected?: (items: Item[]) => Item[]) => {
    const begun = sessionNumber();
    const former = cache.getQueryData<Item[]>(queryKey);
    void cache.cancelQueries({ queryKey }); // what is being read knows nothing of the change
    if (expected) cache.setQueryData(queryKey, expected(former ?? []));
    running += 1;
    try {
      const items = await work();
      running -= 1;
      if (begun === sessionNumber()) show(items);
    } catch (failure) {
      running -= 1;
      if (begun === sessionNumber()) {
        onFailure(failure);
        putBack(former);
      }
      throw failure;
    }
  };

  /** Of changes made side by side, nobody knows whose answer has them all. */
  function show(items: Item[]) {
    if (!running) cache.setQueryData(queryKey, items);
    if (!running && crossed) void cache.invalidateQueries({ queryKey });
    crossed = running > 0;
  }

  function putBack(former: Item[] | undefined) {
    if (!former) return void cache.resetQueries({ queryKey });
    cache.setQueryData(queryKey, former);
    void cache.invalidateQueries({ queryKey });
  }
}
