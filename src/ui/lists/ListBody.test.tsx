import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import PackageOpen from 'lucide-react-native/icons/package-open';
import { useState } from 'react';

import { ListRow } from '@/design/rows/ListRow';
import { Text } from '@/design/Text';
import { ListBody } from '@/ui/lists/ListBody';

const PER_PAGE = 2;
const shop = { products: ['Arroz', 'Queso', 'Café'], reachable: false };

async function readPage(page: number) {
  if (!shop.reachable) throw new Error('unreachable');
  const items = shop.products.slice((page - 1) * PER_PAGE, page * PER_PAGE);
  return { items, page, total_pages: Math.ceil(shop.products.length / PER_PAGE) };
}

function Products() {
  const [page, setPage] = useState(1);
  const list = useQuery({ queryKey: [page], queryFn: () => readPage(page), retry: false });
  return (
    <ListBody
      list={list}
      items={list.data?.items}
      failed="No se pudo cargar"
      empty={{ icon: PackageOpen, title: 'Nada todavía' }}
      pages={list.data}
      setPage={setPage}
    >
      {(items) => <Text>{items.join(', ')}</Text>}
    </ListBody>
  );
}

test('a list keeps its rows after a failure, and leaves a page whose last row is gone', async () => {
  const cache = new QueryClient();
  const readAgain = () => act(() => cache.invalidateQueries());
  render(<Products />, {
    wrapper: ({ children }) => <QueryClientProvider client={cache}>{children}</QueryClientProvider>,
  });
  const retry = await screen.findByText('Reintentar');
  shop.reachable = true;
  fireEvent.press(retry);

  fireEvent.press(await screen.findByLabelText('Siguiente'));
  await screen.findByText('Café');
  shop.products.pop();
  await readAgain();
  await screen.findByText('Arroz, Queso');

  shop.reachable = false;
  await readAgain();
  expect(await screen.findByText('No se pudo cargar')).toBeOnTheScreen();
  expect(screen.getByText('Arroz, Queso')).toBeOnTheScreen();
  cache.clear();
});

test('a tap right after a new row has appeared on top is ignored', () => {
  jest.useFakeTimers();
  const open = jest.fn();
  const listOf = (names: string[]) => (
    <ListBody
      list={{ isError: false, refetch: jest.fn() }}
      items={names}
      keyOf={(name) => name}
      failed="No se pudo cargar"
      empty={{ icon: PackageOpen, title: 'Nada todavía' }}
    >
      {(items) => items.map((name) => <ListRow key={name} title={name} onPress={() => open(name)} />)}
    </ListBody>
  );
  const tap = (name: string) => fireEvent.press(screen.getByText(name), { nativeEvent: { pageX: 90, pageY: 200 } });
  const { rerender } = render(listOf(['Arroz', 'Queso']));
  rerender(listOf(['Café', 'Arroz', 'Queso']));

  jest.advanceTimersByTime(300);
  tap('Arroz');
  expect(open).not.toHaveBeenCalled();
  jest.advanceTimersByTime(400);
  tap('Arroz');
  expect(open).toHaveBeenCalledWith('Arroz');
  jest.useRealTimers();
});
