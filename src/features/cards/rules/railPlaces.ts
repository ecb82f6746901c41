/** Cards that count as in sight on each side of those that are, and cards drawn beyond them. */
const MARGIN = 1;
const AHEAD = 2;

/** The places from `first` to `last` are in sight, and those up to `reach` are drawn. */
export type Sight = { first: number; last: number; reach: number };

export function firstSight(width: number, stride: number): Sight {
  const covered = Math.ceil(width / stride);
  return { first: 0, last: covered + MARGIN, reach: covered + AHEAD };
}

/** A card that was drawn stays drawn; the very same sight comes back while nothing has changed. */
export function sightAt(before: Sight, offset: number, width: number, stride: number): Sight {
  const first = Math.max(0, Math.floor(offset / stride) - MARGIN);
  const last = Math.ceil((offset + width) / stride) + MARGIN;
  const reach = Math.max(before.reach, last + AHEAD);
  return first === before.first && last === before.last && reach === before.reach ? before : { first, last, reach };
}

/** Where a rail goes by itself: one card on, or back to the first once its end at `limit` is in view. */
export function nextLead(lead: number, count: number, stride: number, limit: number) {
  const onwards = lead + 1 < count && (lead + 1) * stride <= limit + stride / 2;
  const index = onwards ? lead + 1 : 0;
  return { index, offset: Math.min(limit, index * stride) };
}

export const leadAt = (offset: number, count: number, stride: number) =>
  Math.max(0, Math.min(Math.round(offset / stride), count - 1));
