import { useEffect, useEffectEvent } from 'react';

import { useInFront } from '@/core/openPage';

/** Leads away from a screen once there is a reason and it is in front: from behind, the router takes no step. */
export function useLeadOn<Reason>(reason: Reason | null | false, go: (reason: Reason) => void) {
  const inFront = useInFront();
  const leave = useEffectEvent(go);
  useEffect(() => {
    if (reason && inFront) leave(reason);
  }, [reason, inFront]);
}
