import { renderHook } from '@testing-library/react-native';

import { useAimed } from '@/design/buttons/useAimed';

test('a tap right after a banner has turned is meant for what it showed before', () => {
  jest.useFakeTimers();
  const { result, rerender } = renderHook(useAimed<string>, { initialProps: 'Arroz' });
  rerender('Queso');
  jest.advanceTimersByTime(300);
  const hurried = result.current();
  jest.advanceTimersByTime(400);
  expect([hurried, result.current()]).toEqual(['Arroz', 'Queso']);
  jest.useRealTimers();
});
