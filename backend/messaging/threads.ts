import { randomUUID } from 'node:crypto';

import type { Role } from '../../src/api/types/role';
import type { ThreadKind } from '../../src/api/types/threadKind';
import type { ThreadMessage } from '../../src/api/types/threadMessage';
import type { Product } from '../catalogue/products';
import type { Db } from '../db';
import { Refusal } from '../handler';
import type { Part, PlacedOrder } from '../orders/order';
import type { User } from '../people';

/** The asker opened the thread; the answerer is its store or the support desk. */
export type Side = 'asker' | 'answerer';

/** A message that the shop sends automatically. A promotion can be about a product. */
type Notice = Pick<ThreadMessage, 'body' | 'promo' | 'about_thread_id' | 'cancellation'> & { product_id?: string };

export type Line = Notice & { id: string; by: Side; created_at: string };

export type Thread = {
  id: string;
  kind: ThreadKind;
  asker_id: string;
  /** The asker's role, which is still needed after the account is closed. */
  role: Role;
  vendor_id: string | null;
  /** The product of a customer's question to a store. */
  product_id?: string;
  /** The order of a request to support. */
  order_id?: string;
  messages: Line[];
  /** The number of messages that each side has read. */
  seen: Record<Side, number>;
  /** The number of messages when the thread was last marked as needing no answer. */
  settled: number;
};

export const tables = () => ({ threads: new Map<string, Thread>() });

export function supportThreadOf(db: Db, asker: User, id: string = randomUUID()) {
  const open = [...db.threads.values()].find((one) => one.kind === 'support' && one.asker_id === asker.id);
  return open ?? begin(db, asker, { id, kind: 'support', vendor_id: null });
}

export function productThreadOf(db: Db, asker: User, product: Product, id: string = randomUUID()) {
  const open = [...db.threads.values()].find((one) => one.product_id === product.id && one.asker_id === asker.id);
  return open ?? begin(db, asker, { id, kind: 'vendor', vendor_id: product.vendor_id, product_id: product.id });
}

/** Marks the thread read for its writer. The customer is notified of a store's first message after a question only. */
export function write(db: Db, thread: Thread, by: Side, body: string) {
  const asker = db.users.get(thread.asker_id);
  if (!asker) throw new Refusal(409, 'The account is closed');
  const answers = by === 'answerer' && thread.messages.at(-1)?.by === 'asker';
  thread.seen[by] = thread.messages.length + 1;
  const line = add(db, thread, by, { body });

  const product = db.products.get(thread.product_id ?? '');
  if (answers && product) notify(db, asker, { body: product.name, about_thread_id: thread.id });
  return line;
}

/** Doesn't mark the thread read for the support desk, so an earlier question stays unread. */
export const notify = (db: Db, user: User, notice: Notice) => add(db, supportThreadOf(db, user), 'answerer', notice);

export function notifyCancellation(db: Db, order: PlacedOrder, { items }: Part, detail: string) {
  const products = [...new Set(items.map(({ product_name }) => product_name))];
  notify(db, db.users.get(order.user_id)!, {
    body: `Cancelamos una parte de tu pedido #${order.number}`,
    cancellation: { order_id: order.id, number: order.number, detail, products },
  });
}

export function markRead(db: Db, thread: Thread, by: Side) {
  thread.seen[by] = thread.messages.length;
  announce(db, thread);
}

export function settle(db: Db, thread: Thread) {
  thread.settled = thread.messages.length;
  announce(db, thread);
}

export function sideOf({ asker_id, vendor_id }: Thread, user: User): Side | null {
  if (asker_id === user.id) return 'asker';
  return vendor_id && vendor_id === user.vendor_id ? 'answerer' : null;
}

export const unreadBy = ({ messages, seen }: Thread, side: Side) =>
  messages.slice(seen[side]).filter(({ by }) => by !== side).length;

/** When the asker sent the first message that the store hasn't answered, or that the support desk hasn't read. */
export function waitsSince({ kind, messages, seen, settled }: Thread) {
  const answered = Math.max(settled, messages.findLastIndex(({ by }) => by === 'answerer') + 1);
  const open = messages.slice(kind === 'vendor' ? answered : seen.answerer);
  return open.find(({ by }) => by === 'asker')?.created_at;
}

/** Whether the store still has to answer. */
export const isWaiting = (thread: Thread) => thread.kind === 'vendor' && waitsSince(thread) !== undefined;

/** Before the first question, stores and support don't see a thread. */
export const hasQuestion = ({ messages }: Thread) => messages.some(({ by }) => by === 'asker');

function begin(db: Db, { id: asker_id, role }: User, about: Pick<Thread, 'id' | 'kind' | 'vendor_id' | 'product_id'>) {
  const thread: Thread = { ...about, asker_id, role, messages: [], seen: { asker: 0, answerer: 0 }, settled: 0 };
  db.threads.set(thread.id, thread);
  return thread;
}

function add(db: Db, thread: Thread, by: Side, said: Notice) {
  const line: Line = { ...said, id: randomUUID(), by, created_at: db.clock.text() };
  thread.messages.push(line);
  announce(db, thread);
  db.signal(membersOf(thread), { entity: 'message', id: thread.id });
  if (thread.kind === 'support') db.signal(isSupportStaff, { entity: 'support_message', id: thread.id });
  return line;
}

function announce(db: Db, thread: Thread) {
  db.signal(membersOf(thread), { entity: 'thread', id: thread.id });
  db.signal(isSupportStaff, { entity: thread.kind === 'support' ? 'support' : 'store_thread', id: thread.id });
}

const membersOf = (thread: Thread) => (user: User) => !!sideOf(thread, user);
const isSupportStaff = (user: User) => user.permissions.includes('support.read');
