import type { Corner } from '../../src/api/types/corner';
import type { Point } from '../config/areas';
import type { Handlers } from '../handler';
import { countMatches, wordsOf } from '../words';

/** The city is a grid: these streets run from north to south, those in `level` from west to east. */
const upright = {
  Malecón: -78.162,
  '9 de Octubre': -78.158,
  Olmedo: -78.154,
  Sucre: -78.15,
  Montalvo: -78.146,
  'Av. Quito': -78.142,
  'Vargas Torres': -78.138,
  'Los Ceibos': -78.134,
};
const level = {
  Junín: -2.984,
  Ayacucho: -2.988,
  '10 de Agosto': -2.992,
  Rocafuerte: -2.996,
  'Av. Bolívar': -3,
  Colón: -3.004,
  Pichincha: -3.008,
  Guayas: -3.012,
  Tarqui: -3.016,
};

/** In degrees, about a block and a half. Beyond that, no street is found. */
const NEAR = 0.006;
const SUGGESTED = 8;

const corners = Object.entries(upright).flatMap(([one, longitude]) =>
  Object.entries(level).flatMap(([other, latitude]): Corner[] => [
    { street: one, cross: other, latitude, longitude },
    { street: other, cross: one, latitude, longitude },
  ]),
);

const away = (one: Point, other: Point) => Math.hypot(one.latitude - other.latitude, one.longitude - other.longitude);

export const handlers: Handlers = {
  listCorners({ query }) {
    const [street, cross] = [wordsOf(query.street), wordsOf(query.cross)];
    return corners
      .filter((corner) => countMatches(street, corner.street) === street.length)
      .filter((corner) => countMatches(cross, corner.cross) === cross.length)
      .toSorted((one, other) => away(one, query) - away(other, query))
      .slice(0, SUGGESTED);
  },

  streetAt({ query }) {
    const [nearest] = corners.toSorted((one, other) => away(one, query) - away(other, query));
    if (!nearest || away(nearest, query) > NEAR) return { street: null, cross: null };
    const alongUpright = Math.abs(nearest.longitude - query.longitude) < Math.abs(nearest.latitude - query.latitude);
    const [one, other] = [nearest.street, nearest.cross];
    return alongUpright === one in upright ? { street: one, cross: other } : { street: other, cross: one };
  },
};
