import type { QueryClient } from '@tanstack/react-query';

import { sessionNumber } from '@/core/session/sessionNumber';
import { AccountLeft } from '@/core/transport';

/** Makes changes of a cached list that the account holds, one after the other; the server answers each with all of it. */
export function accountChanges<Item>(
  cache: QueryClient,
  queryKey: readonly string[],
  onFailure: (failure: unknown) => void,
) {
  let former: Promise<unknown> = Promise.resolve();

  const make = async (work: () => Promise<Item[]>, begun: number) => {
    if (begun !== sessionNumber()) throw new AccountLeft(); // it would go to the account that came after
    void cache.cancelQueries({ queryKey }); // what is being read knows nothing of the change
    try {
      const items = await work();
      if (begun === sessionNumber()) cache.setQueryData(queryKey, items);
    } catch (failure) {
      if (begun === sessionNumber()) onFailure(failure);
      void cache.invalidateQueries({ queryKey }); // only its answer may have got lost
      throw failure;
    }
  };

  return (work: () => Promise<Item[]>) => {
    const begun = sessionNumber();
    const turn = former.then(() => make(work, begun));
    former = turn.catch(() => null);
    return turn;
  };
}
