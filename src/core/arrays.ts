import { same } from '@/core/same';

/** Splits the list into rows of `n`; the last may be shorter. */
export function rowsOf<T>(list: readonly T[], n: number) {
  const rows: T[][] = [];
  for (const item of list) {
    const last = rows.at(-1);
    if (last && last.length < n) last.push(item);
    else rows.push([item]);
  }
  return rows;
}

export const chunkPairs = <T>(list: readonly T[]) => rowsOf(list, 2);

/** Groups neighbours with the same mark. If a mark comes back later, it starts a new group. */
export function runsOf<T, Mark>(list: readonly T[], markOf: (item: T) => Mark) {
  const runs: { mark: Mark; items: [T, ...T[]] }[] = [];
  for (const item of list) {
    const mark = markOf(item);
    const last = runs.at(-1);
    if (last && last.mark === mark) last.items.push(item);
    else runs.push({ mark, items: [item] });
  }
  return runs;
}

export const blocksOf = <T extends { group?: unknown }>(entries: readonly T[]) =>
  runsOf(entries, ({ group }): T['group'] => group).map(({ mark, items }) => ({ group: mark, entries: items }));

/** Finds the row that is new since `before` and has the fields of `like`: what a request without an answer has created. */
export const rowAdded = <Row>(before: Row[] | undefined, now: Row[], key: keyof Row, like: Partial<Row>) =>
  before &&
  now.find(
    (row) =>
      before.every((known) => known[key] !== row[key]) &&
      Object.entries(like).every(([name, value]) => same(bare(row[name as keyof Row]), bare(value))),
  );

const bare = (value: unknown) => (typeof value === 'string' ? value.trim() : value);

/** Shuffles the list; the same whole number as seed always gives the same order. */
export function shuffled<T>(list: readonly T[], seed = Math.random() * SEEDS) {
  const order = [...list];
  let state = seed;
  for (let i = order.length - 1; i > 0; i--) {
    state = (state * 9301 + 49297) % SEEDS;
    const other = Math.floor((state / SEEDS) * (i + 1));
    [order[i], order[other]] = [order[other]!, order[i]!];
  }
  return order;
}

const SEEDS = 233280;
