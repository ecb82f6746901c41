import { randomUUID } from 'node:crypto';

import type { ChatThread } from '../../src/api/types/chatThread';
import type { ThreadKind } from '../../src/api/types/threadKind';
import { onSale } from '../catalogue/products';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import { found, need, type Handlers } from '../handler';
import { people, type User } from '../people';

/** Whoever opened the thread asks; its store, or else the support desk, answers. */
type Side = 'asker' | 'answerer';

export type Thread = {
  id: string;
  kind: ThreadKind;
  asker_id: string;
  vendor_id: string | null;
  /** What a customer asks a store about. */
  product_id?: string;
  messages: { id: string; by: Side; body: string; created_at: string }[];
  /** How many messages each side has seen. */
  seen: Record<Side, number>;
};

export const tables = () => ({ threads: new Map<string, Thread>() });

export function seed(db: Db) {
  const answered = supportThreadOf(db, people.customer, fixedId('thread-1'));
  write(db, answered, 'asker', '¿Hasta qué hora entregan hoy?');
  write(db, answered, 'answerer', 'Hasta las 8 de la noche.');
  write(db, supportThreadOf(db, people.vendor, fixedId('thread-2')), 'asker', '¿Cuándo llega el pago de esta semana?');
}

export const handlers: Handlers = {
  countUnreadThreads: ({ db, user }) =>
    tally([...db.threads.values()].map((thread) => unreadBy(thread, sideOf(thread, user)))),
  countUnreadSupport({ db, user }) {
    need(user, 'support.read');
    return tally([...db.threads.values()].map((thread) => unreadBy(thread, thread.kind === 'support' && 'answerer')));
  },
  openSupportThread: ({ db, user }) => shownTo(user, supportThreadOf(db, user)),
  openThread({ db, user, body }) {
    need(user, 'customer');
    const { id: product_id, vendor_id } = found(onSale(db).find(({ id }) => id === body.product_id));
    const open = [...db.threads.values()].find((one) => one.product_id === product_id && one.asker_id === user.id);
    const thread = open ?? begin(db, { id: randomUUID(), kind: 'vendor', asker_id: user.id, vendor_id, product_id });
    return { ...shownTo(user, thread), title: db.stores.get(vendor_id)!.name };
  },
};

/** Whoever writes has seen all there is. */
export function write(db: Db, thread: Thread, by: Side, body: string) {
  thread.messages.push({ id: randomUUID(), by, body, created_at: db.clock.text() });
  thread.seen[by] = thread.messages.length;

  const members = (user: User) => !!sideOf(thread, user);
  const desk = (user: User) => thread.kind === 'support' && user.permissions.includes('support.read');
  for (const entity of ['thread', 'message']) db.signal(members, { entity, id: thread.id });
  for (const entity of ['support', 'support_message']) db.signal(desk, { entity, id: thread.id });
}

function supportThreadOf(db: Db, { id: asker_id }: User, id: string = randomUUID()) {
  const open = [...db.threads.values()].find((one) => one.kind === 'support' && one.asker_id === asker_id);
  return open ?? begin(db, { id, kind: 'support', asker_id, vendor_id: null });
}

function begin(db: Db, between: Omit<Thread, 'messages' | 'seen'>) {
  const thread: Thread = { ...between, messages: [], seen: { asker: 0, answerer: 0 } };
  db.threads.set(thread.id, thread);
  return thread;
}

function sideOf({ asker_id, vendor_id }: Thread, user: User): Side | null {
  if (asker_id === user.id) return 'asker';
  return vendor_id && vendor_id === user.vendor_id ? 'answerer' : null;
}

const unreadBy = ({ messages, seen }: Thread, side: Side | null | false) => (side ? messages.length - seen[side] : 0);

const tally = (unread: number[]) => ({
  threads: unread.filter((count) => count > 0).length,
  messages: unread.reduce((sum, count) => sum + count, 0),
});

function shownTo(user: User, thread: Thread): ChatThread {
  const side = sideOf(thread, user);
  const last = thread.messages.at(-1);
  return {
    thread_id: thread.id,
    kind: thread.kind,
    title: null,
    erased: false,
    preview: last?.body ?? null,
    preview_mine: last?.by === side,
    last_message_at: last?.created_at ?? null,
    unread: unreadBy(thread, side),
    greeted: false,
  };
}
