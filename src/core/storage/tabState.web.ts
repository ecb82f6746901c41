import { useEffect, useState } from 'react';

import { parseJson } from '@/core/server/parseJson';

type Guard<State> = (kept: unknown) => kept is State;

const PREFIX = 'varelo_tab_';

/** State that this tab keeps while it is away on another page, such as the one on which a card pays. */
export function useTabState<State>(key: string, initial: State, isState: Guard<State>) {
  const [state, setState] = useState(() => {
    const kept = parseJson(inTab((storage) => storage.getItem(PREFIX + key)));
    return isState(kept) ? kept : initial;
  });
  const forget = () => void inTab((storage) => storage.removeItem(PREFIX + key));

  useEffect(() => {
    inTab((storage) =>
      state === initial ? storage.removeItem(PREFIX + key) : storage.setItem(PREFIX + key, JSON.stringify(state)),
    );
  }, [key, state, initial]);
  return { state, setState, forget };
}

export const forgetTab = () =>
  void inTab((storage) =>
    Object.keys(storage)
      .filter((key) => key.startsWith(PREFIX))
      .forEach((key) => storage.removeItem(key)),
  );

function inTab<Found>(work: (storage: Storage) => Found) {
  try {
    return work(sessionStorage);
  } catch {
    return null; // site data is blocked
  }
}
