import { createHash } from 'node:crypto';

/** The id of something that is there from the start: the same name always gives the same one. */
export function fixedId(name: string) {
  const hex = createHash('md5').update(name).digest('hex');
  return `${hex.slice(0, 8)}-${hex.slice(8, 12)}-4${hex.slice(13, 16)}-8${hex.slice(17, 20)}-${hex.slice(20)}`;
}
