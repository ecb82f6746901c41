import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { ShiftArea } from '@/design/buttons/aim';
import { Text } from '@/design/Text';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';

import { renderScreen } from '../../../test/renderScreen';

function Orders({ onConfirm }: { onConfirm: () => void }) {
  const [rows, setRows] = useState(['1001', '1002']);
  return (
    <ShiftArea rows={rows}>
      <Text onPress={() => setRows(['1003', ...rows])}>Llega otro pedido</Text>
      <ConfirmModal
        isOpen
        title="¿Cancelar?"
        message="La tienda aún no lo prepara."
        confirmLabel="Cancelar el pedido"
        onClose={jest.fn()}
        onConfirm={onConfirm}
      />
    </ShiftArea>
  );
}

test('a dialog’s buttons work while the rows behind it change places', async () => {
  const onConfirm = jest.fn();
  await renderScreen(<Orders onConfirm={onConfirm} />);
  fireEvent.press(await screen.findByText('Llega otro pedido'));
  fireEvent.press(screen.getByText('Cancelar el pedido'), { nativeEvent: { pageX: 200, pageY: 500 } });
  expect(onConfirm).toHaveBeenCalled();
});
