import { useState, useSyncExternalStore } from 'react';

import type { StorageSlot } from '@/core/storage';

type Guard<Item> = (stored: unknown) => stored is Item;

/** A list that the device itself remembers. */
export function useDeviceList<Item>(storage: StorageSlot, isItem: Guard<Item>) {
  const [list] = useState(() => createDeviceList(storage, isItem));
  const { items, restored } = useSyncExternalStore(list.subscribe, list.read);
  return {
    onDevice: items,
    restored,
    /** Works from the latest list, once it is restored. */
    setOnDevice: list.change,
    broughtAlong: () => list.read().items,
  };
}

function createDeviceList<Item>(storage: StorageSlot, isItem: Guard<Item>) {
  const listeners = new Set<() => void>();
  let state: { items: Item[]; restored: boolean } = { items: [], restored: false };

  const show = (items: Item[]) => {
    state = { items, restored: true };
    listeners.forEach((listener) => listener());
  };
  const restoring = storage
    .get()
    .catch(storage.get)
    .then((text) => show(parsed(text).filter(isItem)))
    .catch(() => show([]));

  return {
    read: () => state,
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    change: async (next: (items: Item[]) => Item[]) => {
      await restoring;
      const items = next(state.items);
      show(items);
      const kept = items.length ? storage.set(JSON.stringify(items)) : storage.clear();
      await kept.catch(() => null); // it still holds until the app ends
    },
  };
}

function parsed(text: string | null): unknown[] {
  try {
    const stored: unknown = JSON.parse(text ?? '[]');
    return Array.isArray(stored) ? stored : [];
  } catch {
    return [];
  }
}
