import { useEffect } from 'react';

import type { Store } from '@/core/storage/createStore';

/** Keeps an entry in a store's list while the component is mounted and `belongs` is true. New entries go to the end. */
export function useListEntry<T>(list: Store<readonly T[]> | undefined, entry: T, belongs: boolean) {
  useEffect(() => {
    if (!list || !belongs) return;
    list.set([...list.get(), entry]);
    return () => {
      const first = list.get().indexOf(entry);
      list.set(list.get().filter((_, index) => index !== first));
    };
  }, [list, entry, belongs]);
}
