import type { Permission } from '../../src/api/types/permission';
import type { StoreThread } from '../../src/api/types/storeThread';
import type { SupportOrder } from '../../src/api/types/supportOrder';
import type { SupportThread } from '../../src/api/types/supportThread';
import type { ThreadKind } from '../../src/api/types/threadKind';
import { storesByName } from '../catalogue/stores';
import type { Db } from '../db';
import { found, need, paged, type Context, type Handlers } from '../handler';
import { amount, sum } from '../money';
import { isCancelled, priceOf, statusOf, totalsOf, type PlacedOrder } from '../orders/order';
import { amountToKeep } from '../orders/payment';
import { nameOf, type User } from '../people';
import { matchesSearch } from '../words';
import { isWaiting, markRead, settle, unreadBy, hasQuestion, waitsSince, write, type Thread } from './threads';
import { briefOf, endsInNotice, historyOf, latestFirst, lineOf, subjectOf, unreadTally } from './view';

type UserContext = Context & { user: User };

export const handlers: Handlers = {
  listSupportThreads(context) {
    const threads = supportQueue(context).map((thread) => supportThread(context.db, thread));
    const sought = threads.filter(({ title }) => matchesSearch(context.query.search, title ?? ''));
    return paged(sought, context.query);
  },
  countUnreadSupport: (context) =>
    unreadTally(deskThreads(context, 'support').map((thread) => unreadBy(thread, 'answerer'))),
  readSupportThread: (context) => supportThread(context.db, threadFor(context, 'support')),
  listSupportMessages: (context) =>
    historyOf(context.db, threadFor(context, 'support'), 'answerer', context.query.before),
  readSupportContext(context) {
    const order = context.db.orders.get(threadFor(context, 'support').order_id ?? '');
    return order ? supportOrder(context.db, order) : null;
  },
  answerSupportThread(context) {
    const thread = threadFor(context, 'support', 'support.reply');
    return lineOf(context.db, write(context.db, thread, 'answerer', context.body.body), 'answerer');
  },
  markSupportThreadRead: (context) => markRead(context.db, threadFor(context, 'support'), 'answerer'),

  listStoreThreads(context) {
    const { vendor_id, waiting, search } = context.query;
    const threads = questions(context, search).filter(
      (one) => one.vendor_id === (vendor_id ?? one.vendor_id) && one.waiting === (waiting ?? one.waiting),
    );
    return paged(threads, context.query);
  },
  countStoreThreads(context) {
    const threads = questions(context, context.query.search);
    return storesByName(context.db).flatMap(({ id, name }) => {
      const own = threads.filter(({ vendor_id }) => vendor_id === id);
      const waiting = own.filter((one) => one.waiting).length;
      return own.length ? { vendor_id: id, vendor_name: name, waiting, answered: own.length - waiting } : [];
    });
  },
  readStoreThread: (context) => storeThread(context, threadFor(context, 'vendor')),
  listStoreThreadMessages: (context) =>
    historyOf(context.db, threadFor(context, 'vendor'), 'answerer', context.query.before),
  settleStoreThread: (context) => settle(context.db, threadFor(context, 'vendor', 'support.reply')),
};

/** The latest first. */
function deskThreads({ db, user }: UserContext, kind: ThreadKind) {
  need(user, 'support.read');
  return latestFirst(db, (thread) => thread.kind === kind && hasQuestion(thread));
}

/** Those that wait for an answer first, beginning with the one that has waited longest; then the latest. */
function supportQueue(context: UserContext) {
  const threads = deskThreads(context, 'support');
  const waiting = threads.filter(waitsSince).sort((one, other) => waitsSince(one)!.localeCompare(waitsSince(other)!));
  return [...new Set([...waiting, ...threads])];
}

function threadFor(
  context: UserContext & { path: { thread_id: string } },
  kind: ThreadKind,
  may: Permission = 'support.read',
) {
  need(context.user, may);
  const thread = context.db.threads.get(context.path.thread_id);
  return found(thread?.kind === kind ? thread : null);
}

const questions = (context: UserContext, search: string) =>
  deskThreads(context, 'vendor')
    .map((thread) => storeThread(context, thread))
    .filter((one) => matchesSearch(search, [one.customer_name, one.vendor_name, one.subject?.product_name].join(' ')));

function supportThread(db: Db, thread: Thread): SupportThread {
  const unread = unreadBy(thread, 'answerer');
  // Until it is read, automatic messages don't hide what somebody has asked.
  const lastAsked = thread.messages.findLastIndex(({ by }) => by === 'asker');
  const shown = unread ? { ...thread, messages: thread.messages.slice(0, lastAsked + 1) } : thread;
  return {
    ...briefOf(db, shown, 'answerer'),
    title: nameOf(db, thread.asker_id),
    role: thread.role,
    preview_notice: endsInNotice(shown),
    unread,
    order_id: thread.order_id ?? null,
  };
}

function storeThread(context: Context, thread: Thread): StoreThread {
  const { db } = context;
  const store = db.stores.get(thread.vendor_id!)!;
  return {
    ...briefOf(db, thread, 'answerer'),
    vendor_id: store.id,
    vendor_name: store.account_closed ? null : store.name,
    customer_name: nameOf(db, thread.asker_id),
    subject: subjectOf(context, thread),
    waiting: isWaiting(thread),
  };
}

const supportOrder = (db: Db, order: PlacedOrder): SupportOrder => ({
  order_id: order.id,
  number: order.number,
  status: statusOf(order),
  currency: db.shop.currency,
  total: amount(isCancelled(order) ? amountToKeep(order) : totalsOf(order).total),
  charged: amount(sum(Object.values(order.taken), (taken) => taken)),
  to_refund: amount(sum(order.refunds, (refund) => (refund.settled_at ? 0 : refund.amount))),
  slices: order.parts.map(({ vendor_id, status, items }) => ({
    vendor_name: db.stores.get(vendor_id)!.name,
    status,
    amount: amount(priceOf(items)),
  })),
});
