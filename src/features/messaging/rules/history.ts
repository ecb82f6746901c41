import type { ChatPromo } from '@/api/types/chatPromo';
import type { MessagePage } from '@/api/types/messagePage';
import type { ThreadMessage } from '@/api/types/threadMessage';
import { byDay, type Recency } from '@/core/format/dayGroups';

export type Promo = { to: 'product' | 'cart' | 'wheel' | 'offers'; slug?: string | null };

export type LogRow = { key: string } & (
  | { kind: 'opening' }
  | { kind: 'end' }
  | { kind: 'day'; recency: Recency; at: string }
  | { kind: 'line' | 'notice'; line: ThreadMessage }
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
export function logRows(lines: ThreadMessage[], whole: boolean, opening: boolean): LogRow[] {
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

/** The end of a history, or the line `sent` since it was read. */
export function latestLine(lines: ThreadMessage[] = [], sent?: ThreadMessage) {
  const last = lines.at(-1);
  return sent && (!last || sent.created_at > last.created_at) ? sent : last;
}

/** The reader's own last line with this text, among those after the line named. */
export function ownLine(lines: ThreadMessage[], text: string, after?: string) {
  const since = lines.slice(lines.findIndex(({ message_id }) => message_id === after) + 1);
  return since.findLast(({ mine, body }) => mine && body === text);
}

/** What stays in the composer once `sent` has gone: whatever was typed meanwhile. */
export function leftToSend(draft: string, sent: string) {
  const written = draft.trimStart();
  return written.startsWith(sent) ? written.slice(sent.length).trimStart() : draft;
}

/** What stays when `sent` hasn't gone: what was typed meanwhile begins a line of its own. */
export function unsent(draft: string, sent: string) {
  const since = leftToSend(draft, sent);
  return since && since !== draft ? `${sent}\n${since}` : draft;
}

const isNotice = ({ about_thread_id, cancellation, promo }: ThreadMessage) =>
  Boolean(about_thread_id || cancellation || promo);
