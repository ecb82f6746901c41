import { fireEvent, render, screen } from '@testing-library/react-native';

import { Stepper } from '@/ui/fields/Stepper';

test('a quantity above the stock goes down to the stock', () => {
  const change = jest.fn();
  render(<Stepper value={7} max={5} onChange={change} />);
  expect(screen.getByLabelText('Agregar una unidad')).toBeDisabled();
  fireEvent.press(screen.getByLabelText('Quitar una unidad'));
  expect(change).toHaveBeenCalledWith(5);
});
