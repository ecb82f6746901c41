/*
 * Creates the database at three awkward moments and checks that the seeded past still holds
 * together: sound books, orders in time order, each order and return status, memberships in four
 * states, and settled weeks without gaps. The clock is faked before createDb runs, since the ages
 * in the history count back from it.
 */
import { OrderStatus } from '../../src/api/types/orderStatus';
import { ReturnStatus } from '../../src/api/types/returnStatus';
import { brokenBooks } from '../books/broken';
import { cashDay, deliveredOn } from '../books/cash';
import { membershipPeriod } from '../books/memberships';
import { poolOf, routesOf } from '../books/routes';
import { contentsOf, unsettledOf } from '../books/settlements';
import { deliveredIn, isIn, periodOfDay, rowsOf } from '../books/sums';
import { createDb } from '../db';
import { statusOf } from '../orders/order';
import { nameOf, people } from '../people';
import { daysLater, todayOf, weekdayOf } from '../zone';
import { sellers } from './town';

afterEach(() => jest.useRealTimers());

test.each([
  ['a Monday just after midnight', '2026-03-09T00:05'],
  ['a Sunday just before midnight', '2026-03-15T23:55'],
  ['the first of a month', '2027-01-01T12:00'],
])('the seeded history is complete when the backend starts on %s', (_, time) => {
  // The offset is fixed at five hours behind UTC, so 23:55 on a Sunday is 04:55 UTC on Monday.
  const start = Date.parse(`${time}-05:00`);
  jest.useFakeTimers({ now: start });
  const db = createDb();
  const orders = [...db.orders.values()];
  const today = todayOf(db);
  // After playing the past, the clock has to be back at the starting moment to the millisecond. An
  // exact comparison works because the faked time stands still.
  expect([db.clock.now(), brokenBooks(db)]).toEqual([start, []]);

  const placed = orders.map(({ placed_at }) => placed_at);
  expect(placed).toEqual(placed.toSorted());
  const ofToday = orders.filter(({ placed_at }) => isIn(placed_at, periodOfDay(db)));
  expect(new Set(ofToday.map(statusOf))).toEqual(new Set(Object.values(OrderStatus)));
  // Two values mean that both immediate and scheduled orders wait in the pool.
  expect(new Set(poolOf(db).map(({ is_immediate }) => is_immediate)).size).toBe(2);
  expect(new Set([...db.returns.values()].map(({ status }) => status))).toEqual(new Set(Object.values(ReturnStatus)));
  expect(rowsOf(db, sellers.bakery).length).toBeGreaterThan(40);
  expect(routesOf(db, people.courier).flatMap((route) => deliveredOn(db, route)).length).toBeGreaterThan(40);
  expect(orders.some(({ user_id }) => !nameOf(db, user_id))).toBe(true);
  expect(orders.some(({ taken }) => taken.transfer)).toBe(true);
  expect(cashDay(db, today).earlier).not.toEqual([]);

  const standings = [sellers.bakery, sellers.pharmacy, sellers.beauty, sellers.pets].map((id) =>
    membershipPeriod(db, db.stores.get(id)!),
  );
  expect(standings.map(({ status, cancels_at }) => (cancels_at ? 'leaving' : status))).toEqual([
    'cancelled',
    'active',
    'leaving',
    'grace',
  ]);

  const settlements = [...db.settlements.values()];
  expect(settlements.some(({ paid_at }) => !paid_at)).toBe(true);
  expect(settlements.some((settlement) => contentsOf(db, settlement).deductions)).toBe(true);
  // On a Sunday weekdayOf gives 6, so the last of these is the Monday six days earlier, and the
  // others lie 7 and 42 days before that one.
  const [weeksAgo, lastMonday, monday] = [42, 7, 0].map(
    (back) => periodOfDay(db, daysLater(today, -weekdayOf(today) - back)).since,
  );
  const covered = settlements.flatMap(({ part_ids }) => part_ids);
  // Covers the same five weeks that the business scenes settle, in which no part of another store
  // may be left over.
  const open = deliveredIn(db, { since: weeksAgo, until: lastMonday }).filter(
    ({ own, part }) => !own && !covered.includes(part.id),
  );
  // Comparing order numbers instead of a count makes a failure name the orders.
  expect(open.map(({ order }) => order.number)).toEqual([]);
  const { rows, refunds_waiting } = unsettledOf(db, sellers.bakery);
  const lastWeek = rows.filter(({ delivered_at }) => isIn(delivered_at, { since: lastMonday, until: monday }));
  expect(new Set(lastWeek.map(({ hold }) => hold))).toEqual(new Set([null, 'invoice', 'claim']));
  expect(refunds_waiting).toBeGreaterThan(0);
});
