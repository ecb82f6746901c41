import { useSyncExternalStore } from 'react';

export type Store<T> = ReturnType<typeof createStore<T>>;

/** A global value that components subscribe to with `useStore`. */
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

/** Re-renders only when the selected part changes. `part` must not create a new object each time. */
export const useStoreSelector = <T, Part>({ get, watch }: Store<T>, part: (value: T) => Part) =>
  useSyncExternalStore(watch, () => part(get()));
