import { useEffect, useEffectEvent } from 'react';

import { useInFront } from '@/core/place';
import type { SessionUser } from '@/core/session/createSession';

/** Leads a user on from a page that has nothing for them, once it is in front. */
export function useLeaving(user: SessionUser | null, leave: (user: SessionUser) => void) {
  const inFront = useInFront();
  const go = useEffectEvent(leave);
  useEffect(() => {
    if (user && inFront) go(user);
  }, [user, inFront]);
}
