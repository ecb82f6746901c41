import type { Translate } from '@/core/format/translation';
import { apiStatus, mayHaveSucceeded, typedRefusal } from '@/core/server/failure';

/** What came of an opened link. A "held" code waits for the guest's sign-in. */
export type InviteOutcome = 'held' | 'counted' | 'own' | 'taken' | 'refused' | 'gone' | 'failed';

export function refusedInvite(failure: unknown): InviteOutcome {
  if (apiStatus(failure) === 404) return 'gone';
  if (mayHaveSucceeded(failure)) return 'failed';
  const typed = typedRefusal<InviteOutcome>(failure, {
    own_invite: 'own',
    invite_taken: 'taken',
    no_invite_promotion: 'gone',
  });
  return typed ?? 'refused';
}

export const inviteNotice = (t: Translate, outcome: Exclude<InviteOutcome, 'held'>) =>
  ({ text: t(`referral:link.${outcome}`), tone: outcome === 'counted' ? 'success' : 'danger' }) as const;
