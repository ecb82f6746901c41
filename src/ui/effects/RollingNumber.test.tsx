import { render, screen } from '@testing-library/react-native';

import { RowKey } from '@/design/rows/useRowKey';
import { RollingNumber } from '@/ui/effects/RollingNumber';

const inRow = (row: string, value: number) => (
  <RowKey value={row}>
    <RollingNumber value={value} />
  </RowKey>
);

test('the old value rolls away, but not that of the row’s former item', () => {
  const { rerender } = render(inRow('a', 3));
  rerender(inRow('a', 4));
  expect(screen.getByText('4')).toBeOnTheScreen();
  expect(screen.getByText('3', { includeHiddenElements: true })).toBeOnTheScreen();

  rerender(inRow('b', 9));
  expect(screen.getByText('9')).toBeOnTheScreen();
  expect(screen.queryByText('4', { includeHiddenElements: true })).toBeNull();
});
