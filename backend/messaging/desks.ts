import type { Permission } from '../../src/api/types/permission';
import type { StoreThread } from '../../src/api/types/storeThread';
import type { SupportOrder } from '../../src/api/types/supportOrder';
import type { SupportThread } from '../../src/api/types/supportThread';
import type { ThreadKind } from '../../src/api/types/threadKind';
import type { Db } from '../db';
import { found, need, paged, type Asked, type Handlers } from '../handler';
import { amount, sum } from '../money';
import { isCancelled, priceOf, statusOf, totalsOf, type PlacedOrder } from '../orders/order';
import { amountToKeep } from '../orders/payment';
import { nameOf, type User } from '../people';
import { matchesSearch } from '../words';
import { isWaiting, markRead, settle, unreadBy, wasAsked, write, type Thread } from './threads';
import { briefOf, endsInNotice, historyOf, latestFirst, lineOf, subjectOf, unreadTally } from './view';

type Staff = Asked & { user: User };

export const handlers: Handlers = {
  listSupportThreads(asked) {
    const threads = onDesk(asked, 'support').map((thread) => supportThread(asked.db, thread));
    const sought = threads.filter(({ title }) => matchesSearch(asked.query.search, title ?? ''));
    return paged(sought, asked.query);
  },
  countUnreadSupport: (asked) => unreadTally(onDesk(asked, 'support').map((thread) => unreadBy(thread, 'answerer'))),
  readSupportThread: (asked) => supportThread(asked.db, opened(asked, 'support')),
  listSupportMessages: (asked) => historyOf(asked.db, opened(asked, 'support'), 'answerer', asked.query.before),
  readSupportContext(asked) {
    const order = asked.db.orders.get(opened(asked, 'support').order_id ?? '');
    return order ? supportOrder(asked.db, order) : null;
  },
  answerSupportThread(asked) {
    const thread = opened(asked, 'support', 'support.reply');
    return lineOf(asked.db, write(asked.db, thread, 'answerer', asked.body.body), 'answerer');
  },
  markSupportThreadRead: (asked) => markRead(asked.db, opened(asked, 'support'), 'answerer'),

  listStoreThreads(asked) {
    const { vendor_id, waiting, search } = asked.query;
    const threads = questions(asked, search).filter(
      (one) => one.vendor_id === (vendor_id ?? one.vendor_id) && one.waiting === (waiting ?? one.waiting),
    );
    return paged(threads, asked.query);
  },
  countStoreThreads(asked) {
    const threads = questions(asked, asked.query.search);
    return [...asked.db.stores.values()].flatMap(({ id, name }) => {
      const own = threads.filter(({ vendor_id }) => vendor_id === id);
      const waiting = own.filter((one) => one.waiting).length;
      return own.length ? { vendor_id: id, vendor_name: name, waiting, answered: own.length - waiting } : [];
    });
  },
  readStoreThread: (asked) => storeThread(asked, opened(asked, 'vendor')),
  listStoreThreadMessages: (asked) => historyOf(asked.db, opened(asked, 'vendor'), 'answerer', asked.query.before),
  settleStoreThread: (asked) => settle(asked.db, opened(asked, 'vendor', 'support.reply')),
};

function onDesk({ db, user }: Staff, kind: ThreadKind) {
  need(user, 'support.read');
  return latestFirst(db, (thread) => thread.kind === kind && wasAsked(thread));
}

function opened(asked: Staff & { path: { thread_id: string } }, kind: ThreadKind, may: Permission = 'support.read') {
  need(asked.user, may);
  const thread = asked.db.threads.get(asked.path.thread_id);
  return found(thread?.kind === kind ? thread : null);
}

const questions = (asked: Staff, search: string) =>
  onDesk(asked, 'vendor')
    .map((thread) => storeThread(asked, thread))
    .filter((one) => matchesSearch(search, [one.customer_name, one.vendor_name, one.subject?.product_name].join(' ')));

const supportThread = (db: Db, thread: Thread): SupportThread => ({
  ...briefOf(db, thread, 'answerer'),
  title: nameOf(db, thread.asker_id),
  role: thread.role,
  preview_notice: endsInNotice(thread),
  unread: unreadBy(thread, 'answerer'),
  order_id: thread.order_id ?? null,
});

function storeThread(asked: Asked, thread: Thread): StoreThread {
  const { db } = asked;
  const store = db.stores.get(thread.vendor_id!)!;
  return {
    ...briefOf(db, thread, 'answerer'),
    vendor_id: store.id,
    vendor_name: store.account_closed ? null : store.name,
    customer_name: nameOf(db, thread.asker_id),
    subject: subjectOf(asked, thread),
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
