import { useEffect, useEffectEvent } from 'react';

import { useIsFocused } from '@/core/router';

/** Navigates away once there is a reason and the screen is in front, since the router ignores screens behind. */
export function useNavigateWhen<Reason>(reason: Reason | null | false, go: (reason: Reason) => void) {
  const inFront = useIsFocused();
  const leave = useEffectEvent(go);
  useEffect(() => {
    if (reason && inFront) leave(reason);
  }, [reason, inFront]);
}
