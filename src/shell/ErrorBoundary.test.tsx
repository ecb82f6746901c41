import { router, Stack } from 'expo-router';
import { act, fireEvent, renderRouter, screen } from 'expo-router/testing-library';
import { Text } from 'react-native';

import { ErrorBoundary } from '@/shell/ErrorBoundary';

// The router's stand-in for the animation runtime knows no reduced motion.
jest.mock('react-native-reanimated/mock', () => jest.requireActual('react-native-reanimated'));

afterEach(() => {
  jest.useRealTimers(); // `renderRouter` stops them
});

test('after a crash the same page can be drawn again, or the home', async () => {
  jest.spyOn(console, 'error').mockReturnValue();
  let broken = true;
  const Orders = () => {
    if (broken) throw new Error('broken');
    return <Text>Pedidos</Text>;
  };
  const layout = { default: () => <Stack />, ErrorBoundary };
  const app = renderRouter({ _layout: layout, index: () => null, orders: Orders });
  const crash = () => act(async () => router.push('/orders'));

  await crash();
  broken = false;
  await act(async () => fireEvent.press(screen.getByText('Reintentar')));
  expect(screen.getByText('Pedidos')).toBeOnTheScreen();
  expect([app.getPathname(), router.canGoBack()]).toEqual(['/orders', true]);

  act(() => router.back());
  broken = true;
  await crash();
  await act(async () => fireEvent.press(screen.getByText('Ir al inicio')));
  expect([app.getPathname(), router.canGoBack()]).toEqual(['/', false]);
});
