import { firstSight, nextLead, sightAt } from '@/features/cards/rules/railPlaces';

test('cards are drawn ahead of the window, and stay drawn when it goes back', () => {
  const first = firstSight(390, 180);
  expect(first).toEqual({ first: 0, last: 4, reach: 5 });
  const far = sightAt(first, 900, 390, 180);
  expect(far).toEqual({ first: 4, last: 9, reach: 11 });
  expect(sightAt(far, 905, 390, 180)).toBe(far);
  expect(sightAt(far, 0, 390, 180)).toEqual({ first: 0, last: 4, reach: 11 });
});

test.each([
  ['goes on by one card', 0, Infinity, { index: 1, offset: 100 }],
  ['stops at its end', 3, 360, { index: 4, offset: 360 }],
  ['returns when less than half a card is left', 3, 340, { index: 0, offset: 0 }],
  ['returns after the last card', 5, Infinity, { index: 0, offset: 0 }],
  ['returns when its lead has left the list', 9, Infinity, { index: 0, offset: 0 }],
])('a rail of six %s', (_, lead, limit, next) => {
  expect(nextLead(lead, 6, 100, limit)).toEqual(next);
});
