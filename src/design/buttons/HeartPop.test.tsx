/*
 * Tells the heart's states apart by counting icons: a plain heart is one, and a broken one is
 * three, the heart itself and its two halves.
 */
import { render, screen } from '@testing-library/react-native';
import Heart from 'lucide-react-native/icons/heart';

import { HeartPop } from '@/design/buttons/HeartPop';
import { RowKey } from '@/design/rows/useRowKey';

const heart = (row: string, favorite: boolean) => (
  <RowKey value={row}>
    <HeartPop favorite={favorite} size={16} />
  </RowKey>
);
const hearts = () => screen.UNSAFE_getAllByType(Heart).length;

test('a heart breaks when its product is removed from the favourites, but not when its row is recycled', () => {
  const { rerender } = render(heart('a', true));
  rerender(heart('b', false));
  // The row changed along with `favorite`, so this isn't a toggle.
  expect(hearts()).toBe(1);
  rerender(heart('b', true));
  rerender(heart('b', false));
  expect(hearts()).toBe(3);
});
