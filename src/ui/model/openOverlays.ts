import { useId } from 'react';

import { createStore, useStore } from '@/core/storage/createStore';
import { useListEntry } from '@/ui/model/useListEntry';

const overlays = createStore<readonly string[]>([]);

/** Whether another overlay has opened over this one. */
export function useIsCovered(isOpen: boolean) {
  const id = useId();
  useListEntry(overlays, id, isOpen);
  const ids = useStore(overlays);
  return ids.includes(id) && ids.at(-1) !== id;
}

export const isAnyOverlayOpen = () => overlays.get().length > 0;
export const useAnyOverlay = () => useStore(overlays).length > 0;
