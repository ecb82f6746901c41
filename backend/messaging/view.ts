import type { MessagePage } from '../../src/api/types/messagePage';
import type { ThreadMessage } from '../../src/api/types/threadMessage';
import type { ThreadSubject } from '../../src/api/types/threadSubject';
import { addressOf } from '../addressOf';
import { activeVariants, onSale, priceOf } from '../catalogue/products';
import type { Db } from '../db';
import { Refusal, type Context } from '../handler';
import { amount, sum } from '../money';
import type { Line, Side, Thread } from './threads';

const PAGE = 30;

/** The selected threads, the one with the latest message first. */
export const latestFirst = (db: Db, wanted: (thread: Thread) => boolean) =>
  [...db.threads.values()].filter(wanted).sort((one, other) => lastTime(other).localeCompare(lastTime(one)));

export const unreadTally = (unread: number[]) => ({
  threads: unread.filter((count) => count > 0).length,
  messages: sum(unread, (count) => count),
});

/** The fields that all records of a thread share. */
export function briefOf(db: Db, { id, asker_id, messages }: Thread, side: Side) {
  const last = messages.at(-1);
  return {
    thread_id: id,
    erased: !db.users.has(asker_id),
    preview: last?.body ?? null,
    preview_mine: last?.by === side,
    last_message_at: last?.created_at ?? null,
  };
}

export const endsInNotice = ({ messages }: Thread) => !!messages.at(-1)?.about_thread_id;

export function subjectOf({ db, headers }: Context, { product_id }: Thread): ThreadSubject | undefined {
  const product = db.products.get(product_id ?? '');
  const variant = product && (activeVariants(product)[0] ?? product.variants[0]);
  if (!variant) return undefined;
  const [cover] = product.pictures;
  return {
    product_name: product.name,
    product_slug: product.slug,
    variant_name: variant.name,
    price: amount(priceOf(variant, db.clock.now()).price),
    currency: db.shop.currency,
    image_url: cover ? addressOf(headers, cover) : null,
    stock: variant.stock,
  };
}

export function historyOf(db: Db, { messages }: Thread, side: Side, before?: string | null): MessagePage {
  const end = before ? messages.findIndex(({ id }) => id === before) : messages.length;
  if (end < 0) throw new Refusal(404, 'No such line');
  const start = Math.max(end - PAGE, 0);
  return { items: messages.slice(start, end).map((line) => lineOf(db, line, side)), earlier: start > 0 };
}

export function lineOf(db: Db, { id, by, product_id, ...said }: Line, side: Side): ThreadMessage {
  const product = product_id ? onSale(db).find((one) => one.id === product_id) : undefined;
  return { ...said, message_id: id, mine: by === side, product_slug: product?.slug ?? null };
}

const lastTime = ({ messages }: Thread) => messages.at(-1)?.created_at ?? '';
