import { createClock, type Clock } from './clock';
import type { Room, Scene } from './handler';
import { people, type User } from './people';
import { rooms } from './rooms';
import type { Session } from './sessions';
import { signal, type Audience, type Signal, type Sockets } from './signals';
import type { Switches } from './switches';

type Rooms = typeof rooms;
type TablesOf<Room> = Room extends { tables: () => infer Tables } ? (tables: Tables) => void : never;
/** The tables of all rooms in one type. */
type Tables = TablesOf<Rooms[keyof Rooms]> extends (tables: infer All) => void ? All : never;

/** The whole state of a backend. */
export type Db = Tables & {
  clock: Clock;
  /** Faults that tests switch on. */
  switches: Switches;
  users: Map<string, User>;
  sessions: Map<string, Session>;
  sockets: Sockets;
  signal: (audience: Audience, what: Signal) => void;
};

export function createDb() {
  const all: Room[] = Object.values(rooms);
  const db = {
    clock: createClock(),
    switches: new Map(),
    users: new Map(Object.values(people).map((user) => [user.id, structuredClone(user)])),
    sessions: new Map(),
    sockets: new Map(),
    signal: (audience: Audience, what: Signal) => signal(db, audience, what),
  } as unknown as Db;
  for (const { tables } of all) Object.assign(db, tables?.());
  for (const { seed } of all) seed?.(db);
  play(
    db,
    all.flatMap(({ scenes }) => scenes?.(db) ?? []),
  );
  return db;
}

/** Plays the scenes in the order of their dates, with the clock set to each. */
function play(db: Db, scenes: Scene[]) {
  const start = db.clock.now();
  for (const scene of scenes.toSorted((one, other) => other.ago - one.ago)) {
    db.clock.set(start - scene.ago);
    scene.play(db);
  }
  db.clock.set(Date.now());
}
