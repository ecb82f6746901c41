import { useEffect, useState } from 'react';

import { parseJson } from '@/core/server/parseJson';

type Guard<State> = (kept: unknown) => kept is State;

const PREFIX = 'varelo_tab_';

/** State that survives a visit to another site, such as the card payment page. `isState` checks what was stored. */
export function useTabState<State>(key: string, initial: State, isState: Guard<State>) {
  const [state, setState] = useState(() => {
    const kept = parseJson(inTab((storage) => storage.getItem(PREFIX + key)));
    return isState(kept) ? kept : initial;
  });
  const forget = () => void inTab((storage) => storage.removeItem(PREFIX + key));

  useEffect(() => {
    inTab((storage) =>
      state === null ? storage.removeItem(PREFIX + key) : storage.setItem(PREFIX + key, JSON.stringify(state)),
    );
  }, [key, state]);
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
    return null; // the browser blocks site data
  }
}
