import type { ChatPromo } from '@/api/types/chatPromo';
import type { MessagePage } from '@/api/types/messagePage';
import type { ThreadMessage } from '@/api/types/threadMessage';
import { byDay } from '@/core/format/dayGroups';

export type Promo = { to: 'product' | 'cart' | 'wheel' | 'offers'; slug?: string | null };

/** A message that the user has written here. It is `waiting` until the server has it. */
export type OutgoingMessage = ThreadMessage & { waiting?: boolean };

export type LogRow = { key: string } & (
  | { kind: 'opening' }
  | { kind: 'end' }
  | { kind: 'day'; at: string }
  | { kind: 'message' | 'notice'; message: OutgoingMessage }
);

const LEADS_TO: Partial<Record<ChatPromo, Promo['to']>> = {
  offer_ending: 'product',
  favorite_on_sale: 'product',
  shipping_ready: 'cart',
  wheel_ready: 'wheel',
  offers_opened: 'offers',
};

/** The next page's `before` parameter: the id of the oldest loaded message, or undefined if there are no older ones. */
export const olderThan = ({ earlier, items }: MessagePage) => (earlier ? items[0]?.message_id : undefined);

/** All messages from old to new. The newest page comes first, but each page begins with its oldest message. */
export const messagesOf = (pages: MessagePage[]) => [...pages].reverse().flatMap(({ items }) => items);

/**
 * FlashList keeps its scroll position by the first row. The oldest day's heading and the `opening` would move up when older
 * messages load, so they show only once the history is `complete`.
 */
export function logRows(messages: OutgoingMessage[], complete: boolean, opening: boolean): LogRow[] {
  const rows = byDay(messages).flatMap(({ key, at, items }): LogRow[] => [
    { kind: 'day', key, at },
    ...items.map((message): LogRow => ({
      kind: isNotice(message) ? 'notice' : 'message',
      key: message.message_id,
      message,
    })),
  ]);
  rows.push({ kind: 'end', key: 'end' }); // the list opens at the top of its last row, so that can't be a long message
  if (!complete) return rows.slice(1);
  return opening ? [{ kind: 'opening', key: 'opening' }, ...rows] : rows;
}

/** Null if the product is gone, or if this version doesn't know the promotion. */
export function promoOf({ promo, product_slug: slug }: ThreadMessage): Promo | null {
  const to = promo && LEADS_TO[promo];
  return to && (to !== 'product' || slug) ? { to, slug } : null;
}

/** The user's own message with this text, if it was written after that time. */
export const ownMessage = (messages: ThreadMessage[], text: string, after: string) =>
  messages.find(({ mine, body, created_at }) => mine && body === text && created_at > after);

/** The history, followed by the `outgoing` messages that it doesn't have yet. See `Outbox` for `after`. */
export function withOutgoing(messages: ThreadMessage[], outgoing: OutgoingMessage[], after: string): OutgoingMessage[] {
  const latest = messages.at(-1)?.created_at ?? '';
  const isMissing = ({ waiting, body, created_at }: OutgoingMessage) =>
    waiting ? !ownMessage(messages, body, after) : created_at > latest;
  return [...messages, ...outgoing.filter(isMissing)];
}

const isNotice = ({ about_thread_id, cancellation, promo }: ThreadMessage) =>
  Boolean(about_thread_id || cancellation || promo);
