import { act, renderHook } from '@testing-library/react-native';

import { useIsCovered } from '@/ui/model/openOverlays';
import { useDialogTurn } from '@/ui/model/useDialogTurn';

test('a dialog that opens by itself waits until nothing else is open, and then stays', () => {
  jest.useFakeTimers();
  const { result, rerender } = renderHook(
    ({ overlay }: { overlay: boolean }) => {
      useIsCovered(overlay);
      return useDialogTurn('wheel', true);
    },
    { initialProps: { overlay: true } },
  );
  const afterAWhile = () => {
    act(() => jest.advanceTimersByTime(5000));
    return result.current;
  };
  expect(afterAWhile()).toBe(false);
  rerender({ overlay: false });
  expect(afterAWhile()).toBe(true);
  rerender({ overlay: true });
  expect(afterAWhile()).toBe(true);
  jest.useRealTimers();
});
