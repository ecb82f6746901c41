import type { QueryClient } from '@tanstack/react-query';

import { AccountLeft } from '@/core/server/transport';
import { sessionNumber } from '@/core/session/sessionNumber';

/** Makes changes of a cached list that the account holds, one after the other; the server answers each with all of it. */
export function accountChanges<Item>(cache: QueryClient, queryKey: readonly string[]) {
  let former: Promise<unknown> = Promise.resolve();
  const latest = new Map<string, () => Promise<Item[]>>();

  const make = async (work: () => Promise<Item[]>, onFailure: (failure: unknown) => void, begun: number) => {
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

  /** What `settles` the same thing as a later change isn't sent once that waits, too. */
  return (work: () => Promise<Item[]>, onFailure: (failure: unknown) => void, settles?: string) => {
    const begun = sessionNumber();
    if (settles) latest.set(settles, work);
    const turn = former.then(() =>
      settles && latest.get(settles) !== work ? undefined : make(work, onFailure, begun),
    );
    former = turn.catch(() => null);
    return turn;
  };
}
