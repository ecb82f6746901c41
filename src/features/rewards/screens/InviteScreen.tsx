import { useEffect, useEffectEvent } from 'react';

import { useTranslation } from '@/core/format/translation';
import { useSession } from '@/core/session/SessionProvider';
import { Loading } from '@/design/feedback/Loading';
import { useInviteLink } from '@/features/rewards/model/useInviteLink';
import { inviteNotice } from '@/features/rewards/rules/invites';
import { useToast } from '@/ui/model/ToastHost';

type Props = { code: string; onSignIn: () => void; onHome: () => void };

/** Handles a friend's invitation link, shows the result as a toast and goes on to the next page. */
export function InviteScreen({ code, onSignIn, onHome }: Props) {
  const { t } = useTranslation();
  const { notify } = useToast();
  const { status } = useSession();
  const outcome = useInviteLink(code);
  const over = code ? outcome !== undefined : status !== 'loading';

  const leave = useEffectEvent(() => {
    if (outcome === 'held') return onSignIn();
    if (outcome) notify(inviteNotice(t, outcome));
    onHome();
  });
  useEffect(() => {
    if (over) leave();
  }, [over]);

  return <Loading fill />;
}
