import { useEffect, useEffectEvent } from 'react';

import { useIsFocused } from '@/core/router';

/** Leads away from a screen once there is a reason and it is in front: from behind, the router takes no step. */
export function useNavigateWhen<Reason>(reason: Reason | null | false, go: (reason: Reason) => void) {
  const inFront = useIsFocused();
  const leave = useEffectEvent(go);
  useEffect(() => {
    if (reason && inFront) leave(reason);
  }, [reason, inFront]);
}
