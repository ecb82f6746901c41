import { useState } from 'react';

import { heldInvite } from '@/core/session/inviteCode';
import { signInRefusal } from '@/features/account/rules/refusals';
import type { TextKey } from '@/texts/es';

type Provider = 'google' | 'facebook';

/** What is sent to the server beside the credential. */
type SignInExtras = { acceptsPolicies: boolean; inviteCode: string | null };

/** Resolves to true once the user is signed in, and to false if they cancel. */
type Attempt = (extras: SignInExtras) => Promise<boolean>;

export type SignInSteps = {
  registering?: boolean;
  /** Called if there is no account for the user who signs in. */
  onNeedsAccount?: () => void;
};

export type SignInFlow = ReturnType<typeof useSignInFlow>;

/** The state of the Google and Facebook buttons: only one can work at a time. */
export function useSignInFlow({ registering = false, onNeedsAccount }: SignInSteps) {
  const [accepted, accept] = useState(false);
  const [working, setWorking] = useState<Provider | null>(null);
  const [failure, setFailure] = useState<TextKey | null>(null);

  return {
    registering,
    accepted,
    accept,
    working,
    failure,
    /** Whether a provider's button is disabled. */
    shut: (provider: Provider) => (registering && !accepted) || (working !== null && working !== provider),

    /** `isCancellation` recognises the error that a provider throws if the user cancels. */
    async enter(provider: Provider, attempt: Attempt, isCancellation?: (failure: unknown) => boolean) {
      setFailure(null);
      setWorking(provider);
      const extras = { acceptsPolicies: registering && accepted, inviteCode: heldInvite() || null };
      const refusal = await refusalOf(attempt(extras), registering, isCancellation);
      setFailure(refusal?.key ?? null);
      if (refusal?.noAccount) onNeedsAccount?.();
      setWorking(null);
    },
  };
}

const CANCELLED = { key: 'auth:cancelled', noAccount: false } as const;

const refusalOf = (attempt: Promise<boolean>, registering: boolean, isCancellation?: (failure: unknown) => boolean) =>
  attempt.then(
    (signedIn) => (signedIn ? null : CANCELLED),
    (failure) => (isCancellation?.(failure) ? CANCELLED : signInRefusal(failure, registering)),
  );
