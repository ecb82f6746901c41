import { useSyncExternalStore } from 'react';

export type Store<T> = ReturnType<typeof createStore<T>>;

/** A value that outlives the components that read it. */
export function createStore<T>(initial: T) {
  let value = initial;
  const watchers = new Set<() => void>();
  return {
    get: () => value,
    set: (next: T) => {
      value = next;
      watchers.forEach((watcher) => watcher());
    },
    watch: (watcher: () => void) => {
      watchers.add(watcher);
      return () => {
        watchers.delete(watcher);
      };
    },
  };
}

export const useStore = <T>({ get, watch }: Store<T>) => useSyncExternalStore(watch, get);

/** Draws anew only when this part has changed: a plain value, or one that the store holds. */
export const useStoreSelector = <T, Part>({ get, watch }: Store<T>, part: (value: T) => Part) =>
  useSyncExternalStore(watch, () => part(get()));
