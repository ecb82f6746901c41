import { createHash } from 'node:crypto';

const known = new Map<string, string>();

/** An id for a seeded record: the same name always gives the same id. */
export function fixedId(name: string) {
  if (known.has(name)) return known.get(name)!;
  const hex = createHash('md5').update(name).digest('hex');
  const id = `${hex.slice(0, 8)}-${hex.slice(8, 12)}-4${hex.slice(13, 16)}-8${hex.slice(17, 20)}-${hex.slice(20)}`;
  known.set(name, id);
  return id;
}
