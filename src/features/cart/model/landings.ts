import { useState } from 'react';

import { createStore, useStore } from '@/core/storage/createStore';

// The cart's count and total change when the photo of an added product lands in the cart.
const landings = createStore(0);
const awaiting = createStore(false);
let timer: ReturnType<typeof setTimeout> | undefined;

/** Holds the cart's figures back until the photo lands, for `ms` at most. */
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

/** The value, or the former one while a photo is still flying. */
export function useLandedValue<T>(value: T, same: (shown: T, now: T) => boolean = Object.is) {
  const held = useAwaitingLanding();
  const [shown, setShown] = useState(() => value);
  if (held || same(shown, value)) return shown;
  setShown(() => value);
  return value;
}
