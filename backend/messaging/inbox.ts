import type { ChatThread } from '../../src/api/types/chatThread';
import { ownStore } from '../books/terms';
import { onSale } from '../catalogue/products';
import type { Db } from '../db';
import { found, need, paged, Refusal, type Context, type Handlers } from '../handler';
import { ownOrder } from '../orders/order';
import { nameOf, type User } from '../people';
import { matchesSearch } from '../words';
import {
  isWaiting,
  markRead,
  productThreadOf,
  settle,
  sideOf,
  supportThreadOf,
  unreadBy,
  hasQuestion,
  write,
  type Thread,
} from './threads';
import { briefOf, endsInNotice, historyOf, latestFirst, lineOf, subjectOf, unreadTally } from './view';

type UserContext = Context & { user: User };

export const handlers: Handlers = {
  listThreads(context) {
    const { db, user, query } = context;
    const threads = inboxOf(db, user)
      .map((thread) => threadView(context, thread))
      .filter(({ unread }) => unread > 0 || !query.unread)
      .filter(({ kind, title, subject }) =>
        matchesSearch(query.search, [kind === 'support' ? 'Soporte' : title, subject?.product_name].join(' ')),
      );
    return paged(threads, query);
  },
  countUnreadThreads: ({ db, user }) => unreadOf(db, user),

  openThread(context) {
    const { db, user, body } = context;
    need(user, 'customer');
    return threadView(context, productThreadOf(db, user, found(onSale(db).find(({ id }) => id === body.product_id))));
  },
  openSupportThread(context) {
    const { db, user, body } = context;
    const order = body.order_id ? ownOrder(db, user, body.order_id) : null;
    const thread = supportThreadOf(db, user);
    if (order) thread.order_id = order.id;
    return threadView(context, thread);
  },

  readThread: (context) => threadView(context, ownThread(context).thread),
  listMessages(context) {
    const { thread, side } = ownThread(context);
    return historyOf(context.db, thread, side, context.query.before);
  },
  sendMessage(context) {
    const { thread, side } = ownThread(context);
    return lineOf(context.db, write(context.db, thread, side, context.body.body), side);
  },
  settleThread(context) {
    const { thread, side } = ownThread(context);
    if (side === 'asker') throw new Refusal(403, 'Not allowed');
    settle(context.db, thread);
  },
  markThreadRead(context) {
    const { thread, side } = ownThread(context);
    markRead(context.db, thread, side);
  },
};

export const unreadOf = (db: Db, user: User) =>
  unreadTally(inboxOf(db, user).map((thread) => unreadBy(thread, sideOf(thread, user)!)));

const inboxOf = (db: Db, user: User) =>
  latestFirst(db, (thread) => thread.asker_id === user.id || (!!sideOf(thread, user) && hasQuestion(thread)));

/** Somebody else's thread is a 404. */
function ownThread({ db, user, path }: UserContext & { path: { thread_id: string } }) {
  const thread = found(db.threads.get(path.thread_id));
  return { thread, side: found(sideOf(thread, user)) };
}

function threadView(context: UserContext, thread: Thread): ChatThread {
  const { db, user } = context;
  const side = sideOf(thread, user)!;
  // Customers see the marketplace's name instead of the store's.
  const other = side === 'asker' ? ownStore(db).name : nameOf(db, thread.asker_id);
  return {
    ...briefOf(db, thread, side),
    kind: thread.kind,
    title: thread.kind === 'support' ? null : other,
    preview_notice: endsInNotice(thread),
    unread: unreadBy(thread, side),
    subject: subjectOf(context, thread),
    awaiting: side === 'answerer' && isWaiting(thread),
    greeted: false,
  };
}
