import type { QueryClient } from '@tanstack/react-query';

import { AccountLeft } from '@/core/server/transport';
import { sessionNumber } from '@/core/session/sessionNumber';

type Change<Item> = {
  /** The server answers with the whole list. */
  send: () => Promise<Item[]>;
  onFailure: (failure: unknown) => void;
  /** Of the changes that wait with the same key, only the latest is sent. */
  key?: string;
};

/** Sends changes of an account's list one at a time: answers in another order would bring an older list back. */
export function createChangeQueue<Item>(cache: QueryClient, queryKey: readonly string[]) {
  let previous: Promise<unknown> = Promise.resolve();
  const latest = new Map<string, Change<Item>>();

  const run = async (change: Change<Item>, session: number) => {
    if (change.key && latest.get(change.key) !== change) return;
    if (session !== sessionNumber()) throw new AccountLeft(); // another account may have signed in
    void cache.cancelQueries({ queryKey }); // a refetch that began before the change would undo it on view
    try {
      const items = await change.send();
      if (session === sessionNumber()) cache.setQueryData(queryKey, items);
    } catch (failure) {
      if (session === sessionNumber()) change.onFailure(failure);
      void cache.invalidateQueries({ queryKey }); // the server may have made the change all the same
      throw failure;
    }
  };

  return (change: Change<Item>) => {
    const session = sessionNumber();
    if (change.key) latest.set(change.key, change);
    const running = previous.then(() => run(change, session));
    previous = running.catch(() => null);
    return running;
  };
}
