import { blocksOf, rowsOf, shuffled } from '@/core/arrays';

test('lists are split into rows and blocks', () => {
  expect(rowsOf([1, 2, 3, 4, 5], 2)).toEqual([[1, 2], [3, 4], [5]]);
  expect(blocksOf(['x', 'x', 'y', 'x'].map((group) => ({ group }))).map(({ entries }) => entries.length)).toEqual([
    2, 1, 1,
  ]);
});

test('entries without a group form a block, too', () => {
  const [today, cash, team] = [{}, {}, { group: 'people' }] as { group?: string }[];
  expect(blocksOf([today!, cash!, team!])).toEqual([
    { group: undefined, entries: [today, cash] },
    { group: 'people', entries: [team] },
  ]);
});

test('the same seed gives the same order, with all items', () => {
  const list = Array.from({ length: 20 }, (_, i) => i);
  const order = shuffled(list, 7);
  expect(order).toEqual(shuffled(list, 7));
  expect(order).not.toEqual(list);
  expect(order.toSorted((a, b) => a - b)).toEqual(list);
});
