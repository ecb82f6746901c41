import { useState, useSyncExternalStore } from 'react';

// Figures of the cart change when the picture of what was added has landed in it.
let landings = 0;
let awaiting = false;
let timer: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

const tell = () => listeners.forEach((listener) => listener());

/** Expects a landing within `ms`; after that nothing is held back any more. */
export function awaitLanding(ms: number) {
  clearTimeout(timer);
  awaiting = true;
  timer = setTimeout(() => settleLanding(false), ms);
  tell();
}

export function settleLanding(landed: boolean) {
  clearTimeout(timer);
  awaiting = false;
  if (landed) landings += 1;
  tell();
}

export const useCartLandings = () => useSyncExternalStore(subscribe, () => landings);

export const useAwaitingLanding = () => useSyncExternalStore(subscribe, () => awaiting);

/** The value as it was before the landing that is awaited. */
export function useLandedValue<T>(value: T, same: (shown: T, now: T) => boolean = Object.is) {
  const held = useAwaitingLanding();
  const [shown, setShown] = useState(() => value);
  if (held || same(shown, value)) return shown;
  setShown(() => value);
  return value;
}
