import { router } from 'expo-router';
import { type ReactNode, useEffect } from 'react';

import { useInFront, usePath } from '@/core/place';
import { useSession } from '@/core/session/SessionProvider';
import { Loading } from '@/design/Loading';
import { type GateNeed, gateVerdict } from '@/shell/access';
import { goToRoleHome } from '@/shell/goToRoleHome';

/** Draws a protected page for whoever may see it, and sends everybody else where they belong. */
export function Gate({ children, ...need }: GateNeed & { children: ReactNode }) {
  const session = useSession();
  const verdict = gateVerdict(session, need, usePath());
  // The pages behind this one judge the path of another, and would take it away.
  const leaves = useInFront() && verdict.kind === 'go';
  const to = verdict.kind === 'go' ? verdict.to : null;
  const owner = verdict.kind === 'go' && verdict.home ? session.user : null;

  useEffect(() => {
    if (!leaves || !to) return;
    if (owner) goToRoleHome(owner);
    else router.replace(to);
  }, [leaves, to, owner]);

  return verdict.kind === 'pass' ? children : <Loading fill />;
}
