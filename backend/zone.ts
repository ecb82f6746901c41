import { DAY } from './clock';
import type { Db } from './db';

/** The shop's time zone. */
export const zoneOf = (db: Db) => db.shop.timezone ?? 'UTC';

const clocks = new Map<string, Intl.DateTimeFormat>();

/** The local time as an ISO text without a time zone. */
function wallIn(zone: string, at: number) {
  const clock =
    clocks.get(zone) ?? new Intl.DateTimeFormat('sv-SE', { timeZone: zone, dateStyle: 'short', timeStyle: 'medium' });
  clocks.set(zone, clock);
  return clock.format(at).replace(' ', 'T');
}

/** The date in a time zone, as "2026-03-09". */
export const dayIn = (zone: string, at: number) => wallIn(zone, at).slice(0, 10);

const instants = new Map<string, number>();

/** The instant of a local date and time. */
export function instantOf(zone: string, day: string, time: string) {
  const wanted = Date.parse(`${day}T${time.slice(0, 5)}:00Z`);
  const shifted = (at: number) => at - (Date.parse(`${wallIn(zone, at)}Z`) - wanted);
  const key = `${zone} ${wanted}`;
  if (!instants.has(key)) instants.set(key, shifted(shifted(wanted)));
  return instants.get(key)!;
}

export const hourIn = (zone: string, at: number) => Number(wallIn(zone, at).slice(11, 13));

export const todayOf = (db: Db) => dayIn(zoneOf(db), db.clock.now());

/** The instant at which a day begins in the shop's time zone. */
export const midnightOf = (db: Db, day: string) => instantOf(zoneOf(db), day, '00:00');

export const daysLater = (day: string, count: number) =>
  new Date(Date.parse(`${day}T00:00Z`) + count * DAY).toISOString().slice(0, 10);

/** All days in the shop's time zone from one instant to another. */
export function daysIn(db: Db, { since, until }: { since: string; until: string }) {
  const last = dayIn(zoneOf(db), Date.parse(until) - 1);
  const days: string[] = [];
  for (let day = dayIn(zoneOf(db), Date.parse(since)); day <= last; day = daysLater(day, 1)) days.push(day);
  return days;
}

/** 0 is Monday. */
export const weekdayOf = (day: string) => (new Date(`${day}T00:00Z`).getUTCDay() + 6) % 7;
