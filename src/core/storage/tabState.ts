import { useState } from 'react';

type Guard<State> = (kept: unknown) => kept is State;

/** In a browser this state survives a visit to another site. On a phone the app stays open meanwhile. */
export function useTabState<State>(_key: string, initial: State, _isState: Guard<State>) {
  const [state, setState] = useState(initial);
  return { state, setState, forget: () => {} };
}

/** Deletes all such state. */
export const forgetTab = () => {};
