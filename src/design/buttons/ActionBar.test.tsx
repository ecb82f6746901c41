/*
 * Checks that `ActionBar` protects people from pressing a button that has just taken the place of
 * another. Fake timers set the time between the swap and each tap.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { ActionBar } from '@/design/buttons/ActionBar';
import { ActionButton } from '@/design/buttons/ActionButton';

/**
 * With metrics given up front, the provider draws its children at once instead of waiting for a
 * native measurement.
 */
const NO_INSETS = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};

test('a tap is ignored if the button has just been replaced by another action', () => {
  jest.useFakeTimers();
  const approve = jest.fn();
  const receive = jest.fn();
  const bar = (approved: boolean) => (
    <SafeAreaProvider initialMetrics={NO_INSETS}>
      <ActionBar>
        {!approved && <ActionButton label="Aprobar" onPress={approve} />}
        {approved && <ActionButton label="Marcar como recibido" onPress={receive} />}
      </ActionBar>
    </SafeAreaProvider>
  );
  const tap = () => fireEvent.press(screen.getByRole('button'), { nativeEvent: { pageX: 90, pageY: 700 } });
  const { rerender } = render(bar(false));
  rerender(bar(true));

  // The first tap comes 300 ms after the swap and is dropped. The second comes at 700 ms and
  // counts, so the limit must lie between the two.
  jest.advanceTimersByTime(300);
  tap();
  expect(receive).not.toHaveBeenCalled();
  jest.advanceTimersByTime(400);
  tap();
  expect(receive).toHaveBeenCalled();
  jest.useRealTimers();
});
