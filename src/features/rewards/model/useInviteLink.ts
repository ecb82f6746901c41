import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { enterReferralCode, getReadMyReferralQueryKey, getReadMyReferralQueryOptions } from '@/api/referrals/referrals';
import type { MyReferral } from '@/api/types/myReferral';
import { holdInvite } from '@/core/session/inviteCode';
import { buys } from '@/core/session/roles';
import { useSession } from '@/core/session/SessionProvider';
import { type InviteOutcome, refusedInvite } from '@/features/rewards/rules/invites';

/** Handles an opened invitation link, once: a guest's code is kept for the sign-in, a customer's is entered at once. */
export function useInviteLink(code: string) {
  const { status, user, unreachable } = useSession();
  const cache = useQueryClient();
  const [outcome, setOutcome] = useState<InviteOutcome>();
  const begun = useRef(false);

  const counted = (mine: MyReferral): InviteOutcome => {
    cache.setQueryData(getReadMyReferralQueryKey(), mine);
    return 'counted';
  };
  const enter = async (): Promise<InviteOutcome> => {
    const before = await cache.fetchQuery(getReadMyReferralQueryOptions()).catch(() => null);
    const outcomeOf = () => enterReferralCode({ code }).then(counted, refusedInvite);
    const first = await outcomeOf();
    if (first !== 'failed') return first;
    const second = await outcomeOf();
    return second === 'taken' && !before?.entered_a_code ? 'counted' : second; // the first request arrived, only its answer was lost
  };
  const follow = useEffectEvent(async (): Promise<InviteOutcome> => {
    if (user) return buys(user.role) ? enter() : 'refused';
    if (unreachable) return 'failed';
    holdInvite(code);
    return 'held';
  });

  useEffect(() => {
    if (status === 'loading' || !code || begun.current) return;
    begun.current = true;
    void follow().then(setOutcome);
  }, [status, code]);

  return outcome;
}
