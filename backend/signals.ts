import type { Db } from './db';
import type { User } from './people';
import { sessionOf, type Session } from './sessions';
import { takeFault } from './switches';

/** A live connection: a WebSocket, or a stand-in in tests. */
export type Socket = {
  send: (text: string) => void;
  close: (code: number) => void;
  /** Ends the connection without a closing message, as when the network fails. */
  drop: () => void;
};

/** Each connection's session; null until it has sent its token. */
export type Sockets = Map<Socket, Session | null>;

/** What has changed. The app refetches it. */
export type Signal = { entity: string; id: string };
export type Audience = string | string[] | ((user: User) => boolean);

/** Registers a connection, and returns the handlers for its messages and its end. */
export function connect(db: Db, socket: Socket) {
  const { lose, refuse } = takeFault(db, 'sockets');
  if (refuse) socket.close(refuse.status);
  else if (lose) socket.drop();
  else db.sockets.set(socket, null);

  return {
    receive: (text: string) => {
      const { type, token } = parsed(text);
      if (type !== 'auth' || !db.sockets.has(socket)) return;
      const known = sessionOf(db, token);
      if (!known) return socket.close(4401);
      db.sockets.set(socket, known.session);
      socket.send('{"type":"ready"}');
    },
    ended: () => void db.sockets.delete(socket),
  };
}

/** Sends a signal to users, selected by id or by a condition. */
export function signal(db: Db, audience: Audience, { entity, id }: Signal) {
  const meant = typeof audience === 'function' ? audience : (user: User) => [audience].flat().includes(user.id);
  for (const [socket, session] of db.sockets) {
    const user = session && db.users.get(session.user_id);
    if (user && meant(user)) socket.send(JSON.stringify({ entity, id }));
  }
}

export const dropSockets = (db: Db) => [...db.sockets.keys()].forEach((socket) => socket.drop());

function parsed(text: string): { type?: unknown; token?: string } {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}
