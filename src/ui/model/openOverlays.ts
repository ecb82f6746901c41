import { useId } from 'react';

import { createStore, useStore } from '@/core/storage/createStore';
import { useListed } from '@/ui/model/useListed';

const overlays = createStore<readonly string[]>([]);

/** Whether another overlay has opened over this one. */
export function useOverlaid(isOpen: boolean) {
  const id = useId();
  useListed(overlays, id, isOpen);
  const ids = useStore(overlays);
  return ids.includes(id) && ids.at(-1) !== id;
}

export const isAnyOverlayOpen = () => overlays.get().length > 0;
export const useAnyOverlay = () => useStore(overlays).length > 0;
