import { randomUUID } from 'node:crypto';

import { MINUTE } from './clock';
import type { Db } from './db';
import type { User } from './people';

export const ACCESS_LASTS = 15 * MINUTE;

export type Session = {
  id: string;
  user_id: string;
  active_since: string;
  ip_address: string | null;
  user_agent: string | null;
  refresh_token: string;
  /** Every access token with the moment it ends: a renewal leaves the one before its time. */
  access: Map<string, number>;
};

/** Signs a user in on one more device. */
export function openSession(
  db: Db,
  user: User,
  from: Partial<Pick<Session, 'active_since' | 'ip_address' | 'user_agent'>> = {},
) {
  const session: Session = {
    id: randomUUID(),
    user_id: user.id,
    active_since: db.clock.text(),
    ip_address: null,
    user_agent: null,
    refresh_token: randomUUID(),
    access: new Map(),
    ...from,
  };
  db.sessions.set(session.id, session);
  return session;
}

export function giveAccess(db: Db, session: Session) {
  const access_token = randomUUID();
  session.access.set(access_token, db.clock.now() + ACCESS_LASTS);
  return { access_token, expires_at: db.clock.text(ACCESS_LASTS) };
}

/** Whose access token this is, as long as it holds. */
export function sessionOf(db: Db, token: string | undefined) {
  const session = [...db.sessions.values()].find((one) => one.access.has(token ?? ''));
  const user = session && db.users.get(session.user_id);
  return user && session.access.get(token!)! > db.clock.now() ? { session, user } : null;
}

/** Its tokens are worth nothing from now on, and its live connections end. */
export function endSession(db: Db, session: Session) {
  db.sessions.delete(session.id);
  for (const [socket, owner] of db.sockets) if (owner === session) socket.close(4401);
}
