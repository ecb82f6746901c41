import type { Db } from './db';
import type { User } from './people';
import { sessionOf, type Session } from './sessions';
import { takeFault } from './switches';

/** One live connection, whatever carries it. */
export type Socket = {
  send: (text: string) => void;
  close: (code: number) => void;
  /** Ends as when the network goes: without a word. */
  drop: () => void;
};

/** Whose it is; null until it has said so. */
export type Sockets = Map<Socket, Session | null>;

/** What changed; the app reads it again by itself. */
export type Signal = { entity: string; id: string };
export type Audience = string | string[] | ((user: User) => boolean);

/** Takes a new connection in, and gives what to do with its messages and its end. */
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

/** Tells users, by id or by what they are, that something has changed. */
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
