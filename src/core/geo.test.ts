import { around, framing, holds, navigationUrl, spanning } from '@/core/geo';

const a = { latitude: -2.5, longitude: -78.25 };
const b = { latitude: -3, longitude: -78 };

test('a map shows all its points, or the surroundings of a single one', () => {
  expect(spanning([a, b])).toEqual({ west: -78.25, south: -3, east: -78, north: -2.5 });
  expect(spanning([a])).toEqual(around(a));
  expect(spanning([])).toBeNull();
  expect(framing([])).toBeNull();
});

test('a point on the edge of a box is inside', () => {
  const box = { west: -78.25, south: -3, east: -78, north: -2.5 };
  expect([a, b, { ...a, latitude: -2.49 }, { ...b, longitude: -78.26 }].map((point) => holds(box, point))).toEqual([
    true,
    true,
    false,
    false,
  ]);
});

test('directions lead to the point', () => {
  expect(navigationUrl(a)).toMatch(/\?api=1&destination=-2.5%2C-78.25$/);
});
