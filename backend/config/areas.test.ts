import { createDb } from '../db';
import { windowsToChoose } from './areas';

test.each([
  ['06:59:59', '2026-03-09', true],
  ['07:00:00', '2026-03-10', false],
  ['23:30:00', '2026-03-10', false], // already the next day in UTC
])('at %s in the shop, its first window delivers on %s', (time, delivers_on, today) => {
  const db = createDb();
  db.clock.set(`2026-03-09T${time}-05:00`);
  const [first] = windowsToChoose(db);
  expect(first).toMatchObject({ code: 'h08', delivers_on, today, cutoff_at: `${delivers_on}T12:00:00.000Z` });
});
