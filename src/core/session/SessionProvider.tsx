import { createContext, use, useEffect, useState, type ReactNode } from 'react';

import { createSession, type Session, type SessionInputs } from '@/core/session/createSession';
import { buys } from '@/core/session/roles';
import { useStore } from '@/core/storage/createStore';

const SessionContext = createContext<Session | null>(null);

/** Used once, near the root. Its inputs are read at the first render only. */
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

/** Whether a customer is signed in, who has a cart and favourites on the server. */
export function useShopper() {
  const { status, user } = useSession();
  return status === 'signedIn' && buys(user?.role);
}

/** Customers and guests may buy; stores, couriers and staff may not. */
export function useMayBuy() {
  const { status, user } = useSession();
  return status !== 'signedIn' || buys(user?.role);
}
