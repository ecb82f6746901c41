import { router } from 'expo-router';
import { Fragment, type ReactNode, useEffect } from 'react';

import { useIsFocused, usePath } from '@/core/router';
import { useSession } from '@/core/session/SessionProvider';
import { Loading } from '@/design/feedback/Loading';
import { gateVerdict, type PageAccess } from '@/shell/navigation/access';
import { resetTo } from '@/shell/navigation/resetTo';
import { OfflineScreen } from '@/shell/trouble/OfflineScreen';

/** Renders a page for users who may see it, and redirects all others. */
export function Gate({ children, ...access }: PageAccess & { children: ReactNode }) {
  const session = useSession();
  const verdict = gateVerdict(session, access, usePath());
  const to = verdict.kind === 'go' ? verdict.to : null;
  const home = verdict.kind === 'go' && verdict.home;
  const inFront = useIsFocused(); // `usePath` gives the path of the page in front, so pages behind mustn't redirect

  useEffect(() => {
    if (!to || !inFront) return;
    if (home) resetTo(to);
    else router.replace(to);
  }, [to, home, inFront]);

  if (verdict.kind === 'offline') return <OfflineScreen onRetry={() => session.refreshUser().catch(() => null)} />;
  if (verdict.kind !== 'pass') return <Loading fill />;
  // The key resets the page for another account, which may sign in without a sign-out in between.
  return <Fragment key={access.need && session.user?.id}>{children}</Fragment>;
}
