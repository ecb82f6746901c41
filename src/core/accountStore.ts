import { createStore } from '@/core/createStore';

const resets = new Set<() => void>();

/** A store for what belongs to one account: it begins anew when that leaves the device. */
export function createAccountStore<T>(initial: T) {
  const store = createStore(initial);
  resets.add(() => store.set(initial));
  return store;
}

export const resetAccountStores = () => resets.forEach((reset) => reset());
