/** When each rail of the home page moves, as a share of the time between two moves. */
export const RAIL_BEATS = { highlights: 0, categories: 0.25, blocks: 0.5, stores: 0.75 };

/** In milliseconds: a rail moves this much before its beat. */
const LEAD = 50;
const SHORTEST_REST = 0.25;

/** Milliseconds until a rail moves next. All rails go by the wall clock, so that no two move at once. */
export function untilBeat(beat: number, period: number, now = Date.now()) {
  const since = now + LEAD - beat * period;
  const wait = (Math.floor(since / period) + 1) * period - since;
  return wait < SHORTEST_REST * period ? wait + period : wait;
}
