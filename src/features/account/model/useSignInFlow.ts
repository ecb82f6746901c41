import { useState } from 'react';

import { heldInvite } from '@/core/session/inviteCode';
import { signInRefusal } from '@/features/account/rules/refusals';
import type { TextKey } from '@/texts/es';

type Provider = 'google' | 'facebook';

/** What the server wants to know besides the credential. */
type Wish = { acceptsPolicies: boolean; inviteCode: string | null };

/** True once somebody is signed in, false when they turned back. */
type Attempt = (wish: Wish) => Promise<boolean>;

export type SignInSteps = {
  registering?: boolean;
  /** Whoever tried to sign in has no account yet. */
  onNeedsAccount?: () => void;
};

export type SignInFlow = ReturnType<typeof useSignInFlow>;

/** Behind one block of sign-in buttons, of which one works at a time. */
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
    /** Whether a provider's button can't be pressed now. */
    shut: (provider: Provider) => (registering && !accepted) || (working !== null && working !== provider),

    /** `turnedBack` knows the errors by which a provider tells just that. */
    async enter(provider: Provider, attempt: Attempt, turnedBack?: (failure: unknown) => boolean) {
      setFailure(null);
      setWorking(provider);
      const wish = { acceptsPolicies: registering && accepted, inviteCode: heldInvite() || null };
      const refusal = await refusalOf(attempt(wish), registering, turnedBack);
      setFailure(refusal?.key ?? null);
      if (refusal?.noAccount) onNeedsAccount?.();
      setWorking(null);
    },
  };
}

const TURNED_BACK = { key: 'auth:cancelled', noAccount: false } as const;

const refusalOf = (attempt: Promise<boolean>, registering: boolean, turnedBack?: (failure: unknown) => boolean) =>
  attempt.then(
    (signedIn) => (signedIn ? null : TURNED_BACK),
    (failure) => (turnedBack?.(failure) ? TURNED_BACK : signInRefusal(failure, registering)),
  );
