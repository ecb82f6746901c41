/*
 * Staff side of the coverage areas: lists, creates, edits and switches them on or off, and counts
 * the orders and stores inside each one. Every change builds a whole new Area from the stored one
 * and hands it to keep, which stores it, signals it and returns the view. areaFor and factsOf run
 * before keep, so a refused request leaves the stored area as it was.
 */
import { randomUUID } from 'node:crypto';

import type { AreaFields } from '../../src/api/types/areaFields';
import type { CoverageArea } from '../../src/api/types/coverageArea';
import { type Area, outlineOf } from '../config/areas';
import { contains, readRing } from '../config/rings';
import type { Db } from '../db';
import { found, need, refusal, type Handlers } from '../handler';
import type { User } from '../people';

export const handlers: Handlers = {
  listAdminAreas({ db, user }) {
    need(user, 'areas.manage');
    return [...db.areas.values()].toSorted((a, b) => a.position - b.position).map((area) => areaView(db, area));
  },
  createAdminArea({ body, db, user }) {
    need(user, 'areas.manage');
    // A new area is active at once but has no windows; those arrive through setAdminAreaWindows.
    return keep(db, { id: randomUUID(), ...factsOf(body), active: true, windows: [] });
  },
  // areaFor is evaluated first, so permission and existence are settled before the body is
  // checked. The later spread replaces name, ring, timezone and position, while id, active and
  // windows carry over.
  updateAdminArea: ({ path, body, db, user }) => keep(db, { ...areaFor(db, user, path.area_id), ...factsOf(body) }),
  setAdminAreaWindows({ path, body: { windows }, db, user }) {
    const area = areaFor(db, user, path.area_id);
    // A set drops repeats, so two windows of the same kind make it smaller than the list: kinds a,
    // b, a give 2 < 3.
    const twice = new Set(windows.map(({ kind }) => kind)).size < windows.length;
    if (twice || windows.some(({ starts_at, ends_at }) => starts_at >= ends_at))
      throw refusal(422, 'windows', 'windows');
    return keep(db, { ...area, windows });
  },
  enableAdminArea: ({ path, db, user }) => keep(db, { ...areaFor(db, user, path.area_id), active: true }),
  disableAdminArea: ({ path, db, user }) => keep(db, { ...areaFor(db, user, path.area_id), active: false }),
};

function areaFor(db: Db, user: User, id: string) {
  need(user, 'areas.manage');
  return found(db.areas.get(id));
}

function factsOf({ name, shape, timezone, position }: AreaFields) {
  const ring = readRing(shape);
  if (!ring) throw refusal(422, 'shape', 'shape');
  // UTC is let through by name because the runtime's list of supported zones may leave it out.
  if (timezone !== 'UTC' && !Intl.supportedValuesOf('timeZone').includes(timezone))
    throw refusal(422, 'timezone', 'timezone');
  return { name, ring, timezone, position };
}

/** Everybody is signalled, since the public configuration contains the areas and windows. */
function keep(db: Db, area: Area) {
  db.areas.set(area.id, area);
  db.signal(() => true, { entity: 'areas', id: area.id });
  return areaView(db, area);
}

/**
 * Both counts are worked out afresh for each view by scanning all orders and stores. Orders
 * without an address are skipped, and a store counts only when it is approved and has a pickup
 * point.
 */
const areaView = (db: Db, { id, ring, ...area }: Area): CoverageArea => ({
  ...area,
  coverage_area_id: id,
  outline: outlineOf([ring]),
  orders: [...db.orders.values()].filter(({ address }) => address && contains(ring, address)).length,
  vendors: [...db.stores.values()].filter(
    ({ status, pickup }) => status === 'approved' && pickup && contains(ring, pickup),
  ).length,
});
