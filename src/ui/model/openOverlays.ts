import { useId } from 'react';

import { createStore, useStore } from '@/ui/model/createStore';
import { useStanding } from '@/ui/model/useStanding';

const overlays = createStore<readonly string[]>([]);

/** Whether another overlay has opened over this one. */
export function useOverlaid(isOpen: boolean) {
  const id = useId();
  useStanding(overlays, id, isOpen);
  return useStore(overlays, (ids) => ids.includes(id) && ids.at(-1) !== id);
}

export const useAnyOverlay = () => useStore(overlays, (ids) => ids.length > 0);
