import { useState } from 'react';

import { createStore, useStore } from '@/core/storage/createStore';

// Figures of the cart change when the picture of what was added has landed in it.
const landings = createStore(0);
const awaiting = createStore(false);
let timer: ReturnType<typeof setTimeout> | undefined;

/** Expects a landing within `ms`; after that nothing is held back any more. */
export function awaitLanding(ms: number) {
  clearTimeout(timer);
  awaiting.set(true);
  timer = setTimeout(() => settleLanding(false), ms);
}

export function settleLanding(landed: boolean) {
  clearTimeout(timer);
  awaiting.set(false);
  if (landed) landings.set(landings.get() + 1);
}

export const useCartLandings = () => useStore(landings);

export const useAwaitingLanding = () => useStore(awaiting);

/** The value as it was before the landing that is awaited. */
export function useLandedValue<T>(value: T, same: (shown: T, now: T) => boolean = Object.is) {
  const held = useAwaitingLanding();
  const [shown, setShown] = useState(() => value);
  if (held || same(shown, value)) return shown;
  setShown(() => value);
  return value;
}
