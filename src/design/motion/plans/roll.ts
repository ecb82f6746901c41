/** A number that turns like a box: degrees of a face that comes or goes, and the distance it is seen from. */
export const BOX_ROLL = { tilt: 80, perspective: 200 };

/** 1 rolls up, for a growing number. Everything else rolls down, and so do all prices. */
export function rollSide(previous: unknown, next: unknown, way: 'auto' | 'down') {
  const grows = typeof previous === 'number' && typeof next === 'number' && next > previous;
  return way === 'auto' && grows ? 1 : -1;
}
