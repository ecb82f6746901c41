import { router } from 'expo-router';
import { Fragment, type ReactNode, useEffect } from 'react';

import { useIsFocused, usePath } from '@/core/router';
import { useSession } from '@/core/session/SessionProvider';
import { Loading } from '@/design/feedback/Loading';
import { gateVerdict, type PageAccess } from '@/shell/navigation/access';
import { startAt } from '@/shell/navigation/startAt';
import { OfflineScreen } from '@/shell/trouble/OfflineScreen';

/** Draws a page for whoever may see it, and sends everybody else where they belong. */
export function Gate({ children, ...access }: PageAccess & { children: ReactNode }) {
  const session = useSession();
  const verdict = gateVerdict(session, access, usePath());
  const to = verdict.kind === 'go' ? verdict.to : null;
  const home = verdict.kind === 'go' && verdict.home;
  const inFront = useIsFocused(); // the path is that of the page in front, which no page behind may judge

  useEffect(() => {
    if (!to || !inFront) return;
    if (home) startAt(to);
    else router.replace(to);
  }, [to, home, inFront]);

  if (verdict.kind === 'offline') return <OfflineScreen onRetry={() => session.refreshUser().catch(() => null)} />;
  if (verdict.kind !== 'pass') return <Loading fill />;
  // What a page keeps of one account isn't for the next, which may sign in without a sign-out between them.
  return <Fragment key={access.need && session.user?.id}>{children}</Fragment>;
}
