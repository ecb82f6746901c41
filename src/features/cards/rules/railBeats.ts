/** By how much of a stride each of the home page's rails moves after the others. */
export const RAIL_BEATS = { highlights: 0, categories: 0.25, blocks: 0.5, stores: 0.75 };

/** Milliseconds by which a rail moves ahead of its beat. */
const LEAD = 50;
const SHORTEST_REST = 0.25;

/** How long a rail waits for its next stride; all rails keep to the wall clock, so that no two move at once. */
export function untilBeat(beat: number, period: number, now = Date.now()) {
  const since = now + LEAD - beat * period;
  const wait = (Math.floor(since / period) + 1) * period - since;
  return wait < SHORTEST_REST * period ? wait + period : wait;
}
