import { useEffect, useState } from 'react';

import { parseJson } from '@/core/server/parseJson';
import { createStore, useStore } from '@/core/storage/createStore';
import type { StorageSlot } from '@/core/storage/storage';

type Guard<Item> = (stored: unknown) => stored is Item;

/** A list that is stored on the device. */
export function useDeviceList<Item>(storage: StorageSlot, isItem: Guard<Item>) {
  const [list] = useState(() => createDeviceList(storage, isItem));
  const { items, restored } = useStore(list.store);
  useEffect(() => storage.watch?.(list.showStored), [storage, list]); // another tab has changed it
  return {
    onDevice: items,
    restored,
    /** Waits for the stored list first, if that is still being read. */
    setOnDevice: list.change,
    /** Shows today's prices without storing them: two tabs with different prices would correct each other for ever. */
    renewOnDevice: list.renew,
    /** Not of the last render, but of now. */
    latestOnDevice: () => list.store.get().items,
  };
}

function createDeviceList<Item>(storage: StorageSlot, isItem: Guard<Item>) {
  const store = createStore<{ items: Item[]; restored: boolean }>({ items: [], restored: false });
  const show = (items: Item[]) => store.set({ items, restored: true });
  const showItemsIn = (text: string | null) => show(listIn(text).filter(isItem));
  const restoring = storage
    .get()
    .catch(storage.get)
    .then(showItemsIn)
    .catch(() => show([]));

  return {
    store,
    showStored: (text: string | null) => void restoring.then(() => showItemsIn(text)),
    renew: (renewed: (item: Item) => Item) => store.set({ ...store.get(), items: store.get().items.map(renewed) }),
    change: async (next: (items: Item[]) => Item[]) => {
      await restoring;
      const items = next(store.get().items);
      show(items);
      const kept = items.length ? storage.set(JSON.stringify(items)) : storage.clear();
      await kept.catch(() => null); // without storage, the list lasts until the app ends
    },
  };
}

function listIn(text: string | null): unknown[] {
  const stored = parseJson(text);
  return Array.isArray(stored) ? stored : [];
}
