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
  /** Access tokens with their expiry. A refresh doesn't end the earlier ones. */
  access: Map<string, number>;
};

/** Signs a user in on another device. */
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

/** The session and user of a valid access token. */
export function sessionOf(db: Db, token: string | undefined) {
  const session = [...db.sessions.values()].find((one) => one.access.has(token ?? ''));
  const user = session && db.users.get(session.user_id);
  return user && session.access.get(token!)! > db.clock.now() ? { session, user } : null;
}

/** Invalidates the session's tokens and closes its live connections. */
export function endSession(db: Db, session: Session) {
  db.sessions.delete(session.id);
  for (const [socket, owner] of db.sockets) if (owner === session) socket.close(4401);
}
