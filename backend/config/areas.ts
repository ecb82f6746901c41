import type { AreaOutline } from '../../src/api/types/areaOutline';
import type { AreaWindow } from '../../src/api/types/areaWindow';
import type { ConfigWindow } from '../../src/api/types/configWindow';
import type { DeliveryWindow } from '../../src/api/types/deliveryWindow';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import { isCancelled } from '../orders/order';
import { dayIn, daysLater, instantOf } from '../zone';

export type Point = { latitude: number; longitude: number };
type Ring = [longitude: number, latitude: number][];

export type Area = {
  id: string;
  name: string;
  /** Closed: it ends where it begins. */
  ring: Ring;
  timezone: string;
  position: number;
  active: boolean;
  windows: AreaWindow[];
};

const ZORO: Ring = [
  [-78.19, -3.04],
  [-78.13, -3.045],
  [-78.105, -3.01],
  [-78.11, -2.965],
  [-78.15, -2.95],
  [-78.19, -2.97],
  [-78.19, -3.04],
];

const clock = (hour: number) => `${String(hour).padStart(2, '0')}:00`;
const hourly = [8, 9, 10, 11, 13, 14, 15, 16, 17, 18, 19].map((hour) => ({
  kind: `h${clock(hour).slice(0, 2)}` as DeliveryWindow,
  cutoff: clock(hour - 1),
  starts_at: clock(hour),
  ends_at: clock(hour + 1),
}));

export function tables() {
  const id = fixedId('area-zoro');
  const zoro: Area = {
    id,
    name: 'Zoro',
    ring: ZORO,
    timezone: 'America/Guayaquil',
    position: 100,
    active: true,
    windows: hourly,
  };
  return { areas: new Map([[id, zoro]]) };
}

const serving = (db: Db) =>
  [...db.areas.values()].filter(({ active }) => active).toSorted((a, b) => a.position - b.position);

/** Where areas overlap, the lowest position serves. */
export const areaAt = (db: Db, point: Point) => serving(db).find(({ ring }) => holds(ring, point)) ?? null;

/** Each window on the next day for which it still takes orders, on the area's own clock. */
export function windowsToChoose(db: Db, area = serving(db)[0]): ConfigWindow[] {
  if (!area) return [];
  const now = db.clock.now();
  const today = dayIn(area.timezone, now);
  return area.windows.map(({ kind, cutoff, starts_at, ends_at }) => {
    const late = instantOf(area.timezone, today, cutoff) <= now;
    const day = late ? daysLater(today, 1) : today;
    return {
      code: kind,
      start: starts_at,
      end: ends_at,
      cutoff_at: new Date(instantOf(area.timezone, day, cutoff)).toISOString(),
      delivers_on: day,
      today: !late,
      full: bookedFor(db, day, kind) >= db.rules.orders_per_window_cap,
    };
  });
}

const bookedFor = (db: Db, day: string, window: DeliveryWindow) =>
  [...db.orders.values()].filter(
    (order) =>
      !order.is_immediate && order.delivery_date === day && order.delivery_window === window && !isCancelled(order),
  ).length;

/** All that is served, and the box around it. */
export function coverage(db: Db): AreaOutline {
  const rings = serving(db).map(({ ring }) => ring);
  const longitudes = rings.flat().map(([longitude]) => longitude);
  const latitudes = rings.flat().map(([, latitude]) => latitude);
  const shape =
    rings.length === 1
      ? { type: 'Polygon', coordinates: rings }
      : { type: 'MultiPolygon', coordinates: rings.map((ring) => [ring]) };
  return {
    shape: JSON.stringify(shape),
    west: Math.min(...longitudes),
    south: Math.min(...latitudes),
    east: Math.max(...longitudes),
    north: Math.max(...latitudes),
  };
}

/** Counts how often a line to the east crosses the border. */
function holds(ring: Ring, { latitude, longitude }: Point) {
  const crossings = ring.slice(1).filter(([x, y], at) => {
    const [beforeX, beforeY] = ring[at]!;
    return y > latitude !== beforeY > latitude && longitude < x + ((beforeX - x) * (latitude - y)) / (beforeY - y);
  });
  return crossings.length % 2 === 1;
}
