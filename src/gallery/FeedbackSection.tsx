import PackageOpen from 'lucide-react-native/icons/package-open';
import { useState } from 'react';

import { ActionButton } from '@/design/buttons/ActionButton';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { Nudge } from '@/ui/effects/Nudge';
import { Rise } from '@/ui/effects/Rise';
import { Shimmer } from '@/ui/effects/Shimmer';
import { Swap } from '@/ui/effects/Swap';
import { EmptyState } from '@/ui/lists/EmptyState';
import { ListBody } from '@/ui/lists/ListBody';

const ORDERS = ['Pedido #1041', 'Pedido #1042'];
const EMPTY = {
  icon: PackageOpen,
  title: 'Todavía no hay pedidos',
  description: 'Los pedidos de tus clientes aparecen aquí en cuanto compran.',
};
/** A list that is loading, has failed, has failed to refetch, is empty, has no matches, and has rows. */
const LISTS = [
  {},
  { isError: true },
  { isError: true, items: ORDERS },
  { items: [] },
  { items: [], search: 'queso' },
  { items: ORDERS, total_pages: 3 },
];

export function FeedbackSection() {
  return (
    <VStack className="gap-xl">
      {LISTS.map(({ isError = false, items, search, total_pages = 1 }, i) => (
        <List key={i} isError={isError} items={items} search={search} last={total_pages} />
      ))}
      <EmptyState {...EMPTY} size="inline" actionLabel="Agregar pedido" onAction={nothing} />
      <HStack className="items-center gap-md">
        <Shimmer className="h-figure-xl w-figure-xl rounded-lg" />
        <VStack className="flex-1 gap-sm">
          <Shimmer className="h-badge-sm w-full rounded-sm" />
          <Shimmer className="h-badge-sm w-1/2 rounded-sm" />
        </VStack>
      </HStack>
      <Entrances />
    </VStack>
  );
}

type ListProps = { isError: boolean; items?: string[]; search?: string; last: number };

function List({ isError, items, search, last }: ListProps) {
  const [page, setPage] = useState(1);
  return (
    <ListBody
      list={{ isError, refetch: later }}
      items={items}
      failed="No se pudieron cargar los pedidos."
      empty={EMPTY}
      search={search}
      onClear={nothing}
      pages={{ page, total_pages: last }}
      setPage={setPage}
    >
      {(orders) => (
        <RowGroup>
          {orders.map((order) => (
            <ListRow key={order} title={order} />
          ))}
        </RowGroup>
      )}
    </ListBody>
  );
}

function Entrances() {
  const [turn, setTurn] = useState(0);
  return (
    <HStack className="flex-wrap items-center gap-lg">
      <ActionButton size="sm" label="Otra vez" onPress={() => setTurn(turn + 1)} />
      <Rise of={turn}>
        <Text>Sube</Text>
      </Rise>
      <Nudge>
        <Text>Llama</Text>
      </Nudge>
      <HStack className="w-figure-xl">
        <Swap of={turn} from={turn % 2 ? 'left' : 'right'}>
          <Text>Se desliza</Text>
        </Swap>
      </HStack>
    </HStack>
  );
}

const nothing = () => undefined;
const later = () => new Promise<never>(nothing);
