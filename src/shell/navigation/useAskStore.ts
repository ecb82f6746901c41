import { useState } from 'react';

import { useSession } from '@/core/session/SessionProvider';
import { useGuard } from '@/design/buttons/useGuard';
import { useProductChat } from '@/shell/navigation/useProductChat';

/** For a button that opens the chat about a product. Guests get the sign-in `wall` first. */
export function useAskStore(slug: string, onOpen?: () => void) {
  const { status } = useSession();
  const [walled, setWalled] = useState(false);
  const chat = useProductChat(() => setWalled(true));
  const { busy, guard } = useGuard();
  const ask = guard(() => chat(slug, onOpen));

  return {
    busy,
    press: () => (status === 'signedIn' ? ask() : setWalled(true)),
    wall: {
      open: walled,
      onClose: () => setWalled(false),
      onSignedIn: () => {
        setWalled(false);
        ask();
      },
    },
  };
}
