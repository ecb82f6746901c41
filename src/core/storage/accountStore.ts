import { createStore, useStore } from '@/core/storage/createStore';

const resets = new Set<() => void>();

/** A store for what belongs to one account: it begins anew when that leaves the device. */
export function createAccountStore<T>(initial: T) {
  const store = createStore(initial);
  resets.add(() => store.set(initial));
  return store;
}

/** For what else has to begin anew then; call what it returns to undo it. */
export function onAccountLeft(reset: () => void) {
  resets.add(reset);
  return () => void resets.delete(reset);
}

const departures = createStore(0);

/** How many accounts have left: as a key, it lets a page begin anew that would keep what the last one typed. */
export const useAccountKey = () => useStore(departures);

export function resetAccountStores() {
  resets.forEach((reset) => reset());
  departures.set(departures.get() + 1);
}
