import zod from 'zod';

import { parseJson } from '../../src/core/server/parseJson';

type Corner = [longitude: number, latitude: number];
type Side = [Corner, Corner];

/** The first and the last corner are the same. */
export type Ring = Corner[];

const corner = zod.tuple([zod.number().min(-180).max(180), zod.number().min(-90).max(90)]);
const polygon = zod.object({ type: zod.literal('Polygon'), coordinates: zod.tuple([zod.array(corner).min(4)]) });

/** Reads a GeoJSON polygon. Null if it isn't closed or crosses itself. */
export function readRing(shape: string): Ring | null {
  const ring = polygon.safeParse(parseJson(shape)).data?.coordinates[0];
  if (!ring || String(ring[0]) !== String(ring.at(-1))) return null;
  const sides = sidesOf(ring);
  return sides.some((one) => sides.some((other) => straddles(one, other) && straddles(other, one))) ? null : ring;
}

/** Counts the sides that a line to the east crosses: an odd number means inside. */
export function contains(ring: Ring, { latitude, longitude }: { latitude: number; longitude: number }) {
  const crossings = sidesOf(ring).filter(
    ([[fromX, fromY], [x, y]]) =>
      y > latitude !== fromY > latitude && longitude < x + ((fromX - x) * (latitude - y)) / (fromY - y),
  );
  return crossings.length % 2 === 1;
}

const sidesOf = (ring: Ring) => ring.slice(1).map((to, at): Side => [ring[at]!, to]);

/** Whether the ends of a side lie on both sides of the line through another. */
const straddles = ([from, to]: Side, line: Side) => turn(line, from) * turn(line, to) < 0;

const turn = ([[fromX, fromY], [toX, toY]]: Side, [x, y]: Corner) =>
  (toX - fromX) * (y - fromY) - (toY - fromY) * (x - fromX);
