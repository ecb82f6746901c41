import { useState } from 'react';

type Guard<State> = (kept: unknown) => kept is State;

/** State that a browser's tab keeps while it is away on another page; a phone's app isn't left for one. */
export function useTabState<State>(_key: string, initial: State, _isState: Guard<State>) {
  const [state, setState] = useState(initial);
  return { state, setState, forget: () => {} };
}

/** Drops all that the tab keeps. */
export const forgetTab = () => {};
