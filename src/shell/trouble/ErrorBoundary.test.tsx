import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { router, Stack } from 'expo-router';
import { act, fireEvent, renderRouter, screen } from 'expo-router/testing-library';
import { type ReactNode, useState } from 'react';
import { Text, TextInput } from 'react-native';

import { KeptTabs } from '@/shell/tabs/KeptTabs';
import { ErrorBoundary } from '@/shell/trouble/ErrorBoundary';
import { PageBoundary } from '@/shell/trouble/PageBoundary';

// The router's stand-in for the animation runtime knows no reduced motion.
jest.mock('react-native-reanimated/mock', () => jest.requireActual('react-native-reanimated'));

let broken = false;
const Orders = () => {
  if (broken) throw new Error('broken');
  return <Text>Pedidos</Text>;
};
const pages = { _layout: { default: () => <Stack />, ErrorBoundary }, index: () => null, orders: Orders };

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={new QueryClient()}>{children}</QueryClientProvider>
);

async function crash() {
  broken = true;
  await act(async () => router.push('/orders'));
}
const press = (button: string) => act(async () => fireEvent.press(screen.getByText(button)));

beforeEach(() => {
  jest.spyOn(console, 'error').mockReturnValue();
});
afterEach(() => {
  jest.useRealTimers(); // `renderRouter` stops them
});

test('after a crash the user can retry the page or go home', async () => {
  const app = renderRouter(pages);
  await crash();
  broken = false;
  await press('Reintentar');
  expect(screen.getByText('Pedidos')).toBeOnTheScreen();
  expect([app.getPathname(), router.canGoBack()]).toEqual(['/orders', true]);

  act(() => router.back());
  await crash();
  await press('Ir al inicio');
  expect([app.getPathname(), router.canGoBack()]).toEqual(['/', false]);
});

test('after a link to a page that crashes, the home still opens', async () => {
  broken = true;
  const app = renderRouter(pages, { initialUrl: '/orders' });
  await act(async () => undefined); // reads the theme
  await press('Ir al inicio');
  expect(app.getPathname()).toBe('/');
});

test('a page that crashes doesn’t affect the others', async () => {
  broken = true;
  const Search = () => {
    const [text, setText] = useState('');
    return <TextInput value={text} onChangeText={setText} />;
  };
  const page = () => (
    <PageBoundary>
      <Orders />
    </PageBoundary>
  );
  const app = renderRouter({ '(tabs)/_layout': KeptTabs, '(tabs)/index': Search, '(tabs)/orders': page }, { wrapper });
  fireEvent.changeText(screen.getByDisplayValue(''), 'mochila');
  await act(async () => router.push('/orders'));
  await press('Ir al inicio');
  expect(app.getPathname()).toBe('/');
  expect(screen.getByDisplayValue('mochila')).toBeOnTheScreen();
});
