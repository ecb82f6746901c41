/*
 * Presses two header buttons of a `RowList` in quick succession, where the first press changes the
 * rows below, and expects the second press to count.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { ActionButton } from '@/design/buttons/ActionButton';
import { RowList } from '@/design/rows/RowList';
import { Text } from '@/design/Text';

import { renderScreen } from '../../../test/renderScreen';

const ROWS = { keyOf: (name: string) => name, render: (name: string) => <Text>{name}</Text> };

/**
 * The first button removes 'Arroz', so the other two rows move up; the second only reports its
 * press.
 */
function Shelf({ onStock }: { onStock: () => void }) {
  const [data, setData] = useState(['Arroz', 'Queso', 'Café']);
  const header = (
    <>
      <ActionButton label="En oferta" onPress={() => setData(['Queso', 'Café'])} />
      <ActionButton label="Con stock" onPress={onStock} />
    </>
  );
  return <RowList rows={{ ...ROWS, data }} header={header} />;
}

test('filters above a list take one tap after the other, also while its rows change places', async () => {
  const onStock = jest.fn();
  await renderScreen(<Shelf onStock={onStock} />);
  // The presses carry positions: same height, but 140 apart across, as on two neighbouring
  // buttons.
  const tap = (name: string, pageX: number) =>
    fireEvent.press(screen.getByRole('button', { name }), { nativeEvent: { pageX, pageY: 90 } });
  await screen.findByText('En oferta');
  tap('En oferta', 60);
  tap('Con stock', 200);
  expect(onStock).toHaveBeenCalled();
});
