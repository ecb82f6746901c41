/*
 * Runs the button on fake timers to check two kinds of press: one that waits for a promise before
 * it shows `doneLabel`, and one with a drive, where the action runs at once.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { BuyButton } from '@/ui/buttons/BuyButton';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The async variant lets promises settle between timers, and `act` applies the React updates
 * before the next assertion.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const press = () => fireEvent.press(screen.getByRole('button'));
const adding = (props: Partial<ComponentProps<typeof BuyButton>>) => (
  <BuyButton label="Agregar" doneLabel="Listo" {...props} />
);

test('a button shows that it is done only after the response, until it is ready again', async () => {
  const onPress = jest.fn(() => new Promise((resolve) => setTimeout(resolve, 3000)));
  const onDone = jest.fn();
  render(adding({ onPress, onDone }));
  press();
  // This press comes while the first is still pending, so the action must have run only once at
  // the end.
  press();
  await pass(2999);
  expect(screen.getByRole('button', { name: 'Agregar' })).toBeBusy();

  await pass(1);
  // The parent disables the button while the done label shows. The prop takes effect only once
  // that label is gone.
  screen.rerender(adding({ onPress, onDone, disabled: true }));
  expect(screen.getByRole('button', { name: 'Listo' })).toBeEnabled();
  expect(onDone).not.toHaveBeenCalled();

  await pass(1040);
  expect(screen.getByRole('button', { name: 'Agregar' })).toBeDisabled();
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(onDone).toHaveBeenCalledTimes(1);
});

test('a button that is unmounted doesn’t call onDone', async () => {
  const onDone = jest.fn();
  render(adding({ onDone }));
  press();
  await pass(500);
  screen.unmount();
  // Leaves enough time for a call that the unmount didn't cancel.
  await pass(2000);
  expect(onDone).not.toHaveBeenCalled();
});

// The two numbers are the calls right after two presses, and those a second later. A refusing
// button lets both presses through, so it counts 2.
test.each([
  ['acts once, and doesn’t wait for its drive', {}, 1, 1],
  ['that refuses acts at every press, at once', { refused: true }, 2, 2],
  ['that is busy takes no press', { busy: true }, 0, 0],
])('a driving button %s', async (_, props, atOnce, later) => {
  const onPress = jest.fn();
  render(<BuyButton drive label="Confirmar" onPress={onPress} {...props} />);
  press();
  press();
  expect(onPress).toHaveBeenCalledTimes(atOnce);
  await pass(1000);
  expect(onPress).toHaveBeenCalledTimes(later);
});
