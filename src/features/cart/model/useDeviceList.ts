import { useEffect, useState } from 'react';

import { parseJson } from '@/core/server/parseJson';
import { createStore, useStore } from '@/core/storage/createStore';
import type { StorageSlot } from '@/core/storage/storage';

type Guard<Item> = (stored: unknown) => stored is Item;

/** A list that the device itself remembers. */
export function useDeviceList<Item>(storage: StorageSlot, isItem: Guard<Item>) {
  const [list] = useState(() => createDeviceList(storage, isItem));
  const { items, restored } = useStore(list.store);
  useEffect(() => storage.watch?.(list.takeOver), [storage, list]);
  return {
    onDevice: items,
    restored,
    /** Works from the latest list, once it is restored. */
    setOnDevice: list.change,
    /** To today's prices, say. It isn't stored: two tabs that know different ones would correct each other without end. */
    renewOnDevice: list.renew,
    broughtAlong: () => list.store.get().items,
  };
}

function createDeviceList<Item>(storage: StorageSlot, isItem: Guard<Item>) {
  const store = createStore<{ items: Item[]; restored: boolean }>({ items: [], restored: false });
  const show = (items: Item[]) => store.set({ items, restored: true });
  const showStored = (text: string | null) => show(listIn(text).filter(isItem));
  const restoring = storage
    .get()
    .catch(storage.get)
    .then(showStored)
    .catch(() => show([]));

  return {
    store,
    /** Shows what another tab has stored, which this one would otherwise overwrite with its next change. */
    takeOver: (text: string | null) => void restoring.then(() => showStored(text)),
    renew: (renewed: (item: Item) => Item) => store.set({ ...store.get(), items: store.get().items.map(renewed) }),
    change: async (next: (items: Item[]) => Item[]) => {
      await restoring;
      const items = next(store.get().items);
      show(items);
      const kept = items.length ? storage.set(JSON.stringify(items)) : storage.clear();
      await kept.catch(() => null); // it still holds until the app ends
    },
  };
}

function listIn(text: string | null): unknown[] {
  const stored = parseJson(text);
  return Array.isArray(stored) ? stored : [];
}
