/*
 * Checks the list helpers on small inputs: how items are grouped, how people are found, and that a
 * seeded shuffle can be repeated.
 */
import { blocksOf, peopleMatching, rowsOf, shuffled } from '@/design/lists';

test('rows, blocks and people', () => {
  expect(rowsOf([1, 2, 3, 4, 5], 2)).toEqual([[1, 2], [3, 4], [5]]);
  expect(blocksOf(['x', 'x', 'y', 'x'].map((group) => ({ group }))).map(({ entries }) => entries.length)).toEqual([
    2, 1, 1,
  ]);
  const people = [
    { full_name: 'Ana Vera', email: 'ana@correo.ec' },
    { full_name: 'Luis Paz', email: 'veraluis@correo.ec' },
    { full_name: 'Rosa Gil', email: 'rosa@correo.ec' },
  ];
  // Trimmed and lowercased, the search is "vera", which matches the first person by name and the
  // second by email.
  expect(peopleMatching(people, ' VERA ')).toEqual(people.slice(0, 2));
  expect(peopleMatching(people, '  ')).toEqual(people);
});

test('a seed always shuffles alike, and loses nothing', () => {
  const list = Array.from({ length: 20 }, (_, i) => i);
  const order = shuffled(list, 7);
  expect(order).toEqual(shuffled(list, 7));
  expect(order).not.toEqual(list);
  expect(order.toSorted((a, b) => a - b)).toEqual(list);
});
