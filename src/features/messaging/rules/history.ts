import type { ChatPromo } from '@/api/types/chatPromo';
import type { MessagePage } from '@/api/types/messagePage';
import type { ThreadMessage } from '@/api/types/threadMessage';
import { byDay, type Recency } from '@/core/format/dayGroups';

export type Promo = { to: 'product' | 'cart' | 'wheel' | 'offers'; slug?: string | null };

/** The reader's own line from the press on; `waiting` until the server has it. */
export type OutgoingLine = ThreadMessage & { waiting?: boolean };

export type LogRow = { key: string } & (
  | { kind: 'opening' }
  | { kind: 'end' }
  | { kind: 'day'; recency: Recency; at: string }
  | { kind: 'line' | 'notice'; line: OutgoingLine }
);

const LEADS_TO: Partial<Record<ChatPromo, Promo['to']>> = {
  offer_ending: 'product',
  favorite_on_sale: 'product',
  shipping_ready: 'cart',
  wheel_ready: 'wheel',
  offers_opened: 'offers',
};

/** The line before which the next older page ends, if there is one. */
export const olderThan = ({ earlier, items }: MessagePage) => (earlier ? items[0]?.message_id : undefined);

/** Pages come newest first, each with its oldest line first. */
export const linesOf = (pages: MessagePage[]) => [...pages].reverse().flatMap(({ items }) => items);

/**
 * The list keeps its place by its first row, so that row must stay where it is when older lines come in: the oldest day
 * has no heading, and the `opening` isn't there, until the history is `whole`.
 */
export function logRows(lines: OutgoingLine[], whole: boolean, opening: boolean): LogRow[] {
  const rows = byDay(lines).flatMap(({ key, recency, at, items }): LogRow[] => [
    { kind: 'day', key, recency, at },
    ...items.map((line): LogRow => ({ kind: isNotice(line) ? 'notice' : 'line', key: line.message_id, line })),
  ]);
  rows.push({ kind: 'end', key: 'end' }); // the list opens at the top of its last row, which a long line mustn't be
  if (!whole) return rows.slice(1);
  return opening ? [{ kind: 'opening', key: 'opening' }, ...rows] : rows;
}

/** Null for a product that is gone, and for a kind that this version doesn't know. */
export function promoOf({ promo, product_slug: slug }: ThreadMessage): Promo | null {
  const to = promo && LEADS_TO[promo];
  return to && (to !== 'product' || slug) ? { to, slug } : null;
}

/** The reader's own line with this text, if one was written after that time. */
export const ownLine = (lines: ThreadMessage[], text: string, after: string) =>
  lines.find(({ mine, body, created_at }) => mine && body === text && created_at > after);

/** The history followed by the `outgoing` lines that it lacks; `after` is when the last one before the waiting ones was written. */
export function withOutgoing(lines: ThreadMessage[], outgoing: OutgoingLine[], after: string): OutgoingLine[] {
  const latest = lines.at(-1)?.created_at ?? '';
  const isMissing = ({ waiting, body, created_at }: OutgoingLine) =>
    waiting ? !ownLine(lines, body, after) : created_at > latest;
  return [...lines, ...outgoing.filter(isMissing)];
}

const isNotice = ({ about_thread_id, cancellation, promo }: ThreadMessage) =>
  Boolean(about_thread_id || cancellation || promo);
