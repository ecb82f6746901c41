import { useEffect } from 'react';

import { dropInvite, heldInvite, holdInvite } from '@/core/session/inviteCode';
import { useSession } from '@/core/session/SessionProvider';
import { inviteStorage } from '@/core/storage/storage';

export function InviteKeeper() {
  useInviteKeeper();
  return null;
}

/** Restores a guest's invitation code after a restart, and deletes it once the user is signed in. */
export function useInviteKeeper() {
  const { status } = useSession();

  useEffect(() => {
    if (status === 'signedIn') dropInvite();
    if (status !== 'signedOut') return;
    let ended = false;
    void inviteStorage.get().then(
      (stored) => {
        if (ended || !stored || heldInvite()) return;
        holdInvite(stored);
        if (!heldInvite()) dropInvite(); // `holdInvite` has refused it as invalid
      },
      () => null,
    );
    return () => {
      ended = true;
    };
  }, [status]);
}
