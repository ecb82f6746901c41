/** The list in rows of `n`; the last may be shorter. */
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

/** Neighbours of one group together; a group that comes back later starts a block of its own. */
export function blocksOf<T extends { group: unknown }>(entries: readonly T[]) {
  const blocks: { group: T['group']; entries: T[] }[] = [];
  for (const entry of entries) {
    const last = blocks.at(-1);
    if (last && last.group === entry.group) last.entries.push(entry);
    else blocks.push({ group: entry.group, entries: [entry] });
  }
  return blocks;
}

type Person = { full_name: string; email: string };

export function peopleMatching<T extends Person>(people: readonly T[], search: string) {
  const wanted = search.trim().toLowerCase();
  return people.filter((one) => [one.full_name, one.email].some((text) => text.toLowerCase().includes(wanted)));
}

/** The same whole number as seed always gives the same order. */
export function shuffled<T>(list: readonly T[], seed = Math.random()) {
  const order = [...list];
  let state = seed;
  for (let i = order.length - 1; i > 0; i--) {
    state = (state * 9301 + 49297) % 233280;
    const other = Math.floor((state / 233280) * (i + 1));
    [order[i], order[other]] = [order[other]!, order[i]!];
  }
  return order;
}
