/*
 * Checks when `ActionButton` lets a press through: not while a promise is pending, and not when a
 * quick second tap would hit a different action. Each test counts the calls of a mock handler.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { ActionButton } from '@/design/buttons/ActionButton';
import { RowKey } from '@/design/rows/useRowKey';

const press = () => fireEvent.press(screen.getByRole('button'));

test.each(['done', 'failed'])('a second press does nothing until the action is %s', async (end) => {
  // Each call of `save` replaces this with a function that settles that call's promise, so the
  // test decides when the action ends.
  let settle = () => {};
  const save = jest.fn(
    () => new Promise<void>((done, fail) => (settle = () => (end === 'done' ? done() : fail(new Error('no network'))))),
  );
  render(<ActionButton label="Guardar" busyLabel="Guardando…" onPress={save} />);
  // Both before the next render.
  act(() => {
    press();
    press();
  });
  // Neither press came after a busy render, so the button's `busy` value can't have stopped the
  // second one. The guard did.
  expect(save).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('button', { name: 'Guardando…' })).toBeBusy();
  press();
  expect(save).toHaveBeenCalledTimes(1);

  // The async `act` lets the promise's callbacks run and the button render again before the next
  // check. A failure frees the button just as success does.
  await act(async () => settle());
  expect(screen.getByRole('button', { name: 'Guardar' })).not.toBeBusy();
  press();
  expect(save).toHaveBeenCalledTimes(2);
});

test('an action without a promise runs at every press', () => {
  const count = jest.fn();
  render(<ActionButton label="Más" onPress={count} />);
  press();
  press();
  expect(count).toHaveBeenCalledTimes(2);
});

// In the first case the row stays and the label changes. In the second the label stays and the row
// key changes.
test.each([
  ['take back what the first one has done', 100, ['Arroz', 'Ocultar'], ['Arroz', 'Mostrar']],
  ['reach the next row, which a list draws with the same button', 300, ['Arroz', 'Quitar'], ['Queso', 'Quitar']],
] as const)('a second tap doesn’t %s', (_, pageX, before, after) => {
  const onPress = jest.fn();
  const tap = () => fireEvent.press(screen.getByRole('button'), { nativeEvent: { pageX, pageY: 9 } });
  const drawn = ([row, label]: readonly [string, string]) => (
    <RowKey value={row}>
      <ActionButton label={label} onPress={onPress} />
    </RowKey>
  );
  const { rerender } = render(drawn(before));
  tap();
  // React keeps the same button instance, so only its label or its row key can show that the
  // action is a new one.
  rerender(drawn(after));
  tap();
  expect(onPress).toHaveBeenCalledTimes(1);
});
