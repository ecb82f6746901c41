import { useId } from 'react';

import { createStore, useStore } from '@/core/createStore';
import { useStanding } from '@/ui/model/useStanding';

const overlays = createStore<readonly string[]>([]);

/** Whether another overlay has opened over this one. */
export function useOverlaid(isOpen: boolean) {
  const id = useId();
  useStanding(overlays, id, isOpen);
  const ids = useStore(overlays);
  return ids.includes(id) && ids.at(-1) !== id;
}

export const useAnyOverlay = () => useStore(overlays).length > 0;
