import { createStore, useStore } from '@/core/storage/createStore';

const resets = new Set<() => void>();

/** A store that is reset when the account leaves the device. */
export function createAccountStore<T>(initial: T) {
  const store = createStore(initial);
  resets.add(() => store.set(initial));
  return store;
}

/** Calls back when the account leaves the device. Returns the function that unsubscribes. */
export function onAccountLeft(reset: () => void) {
  resets.add(reset);
  return () => void resets.delete(reset);
}

const departures = createStore(0);

/** A React key that changes when the account leaves the device, so that nothing typed by its user stays in the page. */
export const useAccountKey = () => useStore(departures);

export function resetAccountStores() {
  resets.forEach((reset) => reset());
  departures.set(departures.get() + 1);
}
