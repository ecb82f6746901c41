import { createContext, use, useEffect, useState, type ReactNode } from 'react';

import { createSession, type Session, type SessionInputs } from '@/core/session/createSession';
import { buys } from '@/core/session/roles';
import { useStore } from '@/core/storage/createStore';

const SessionContext = createContext<Session | null>(null);

/** Stands once, near the root; later changes of its inputs have no effect. */
export function SessionProvider({ children, ...inputs }: SessionInputs & { children: ReactNode }) {
  const [{ session, start }] = useState(() => createSession(inputs));
  useEffect(start, [start]);
  return <SessionContext value={useStore(session)}>{children}</SessionContext>;
}

export function useSession() {
  const session = use(SessionContext);
  if (!session) throw new Error('useSession is only available inside SessionProvider');
  return session;
}

/** Whether the account's own cart and favourites apply. */
export function useShopper() {
  const { status, user } = useSession();
  return status === 'signedIn' && buys(user?.role);
}

/** Guests may shop, too; stores, couriers and staff may not. */
export function useMayBuy() {
  const { status, user } = useSession();
  return status !== 'signedIn' || buys(user?.role);
}
