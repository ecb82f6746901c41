import type { Db } from '../db';
import { dayIn, daysLater, instantOf, weekdayOf, zoneOf } from '../zone';
import type { Store } from './stores';

/** Whether a store is open, and otherwise when it opens again; null if it has no hours. */
export function openingOf(db: Db, { hours, closed_until }: Store) {
  const now = db.clock.now();
  const zone = zoneOf(db);
  const from = Math.max(now, closed_until ? Date.parse(closed_until) : 0);
  const open = { open_now: true, opens_at: null };
  if (!hours.length) return from > now ? { open_now: false, opens_at: null } : open;

  const today = dayIn(zone, from);
  const spans = Array.from({ length: 8 }, (_, days) => daysLater(today, days)).flatMap((day) =>
    hours
      .filter(({ weekday }) => weekday === weekdayOf(day))
      .map(({ opens_at, closes_at }) => [instantOf(zone, day, opens_at), instantOf(zone, day, closes_at)] as const),
  );
  const [next] = spans.filter(([, closes]) => closes > from).toSorted(([one], [other]) => one - other);
  if (next && next[0] <= now && from === now) return open;
  return { open_now: false, opens_at: next ? new Date(Math.max(next[0], from)).toISOString() : null };
}
