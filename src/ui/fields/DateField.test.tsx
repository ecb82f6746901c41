import { fireEvent, render, screen } from '@testing-library/react-native';

import { DateField } from '@/ui/fields/DateField';

test('the calendar opens on the current day of the field, and only a confirmed day is chosen', () => {
  const change = jest.fn();
  render(<DateField label="Día" value="2026-03-01" onChange={change} />);
  fireEvent.press(screen.getByLabelText('Día'));
  expect(screen.getByTestId('calendar').props.value).toEqual(new Date(2026, 2, 1));
  fireEvent(screen.getByTestId('calendar'), 'dismiss');
  expect(screen.queryByTestId('calendar')).toBeNull();
  expect(change).not.toHaveBeenCalled();

  fireEvent.press(screen.getByLabelText('Día'));
  fireEvent(screen.getByTestId('calendar'), 'valueChange', {}, new Date(2026, 2, 9, 23, 30));
  expect(change.mock.calls).toEqual([['2026-03-09']]);
  expect(screen.queryByTestId('calendar')).toBeNull();
});

test('an impossible date isn’t shown', () => {
  render(<DateField label="Día" value="2026-02-31" onChange={jest.fn()} />);
  expect(screen.queryByText(/2026/)).toBeNull();
});
