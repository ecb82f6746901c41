import { useState } from 'react';

import type { SortState, SortDirection } from '@/core/listFilters';

/** The order of a list: choosing its key again turns it round. */
export function useSorting<Key extends string>(first: Key): SortState<Key> {
  const [order, setOrder] = useState<{ sort: Key; direction: SortDirection }>({ sort: first, direction: 'asc' });
  const onSort = (key: Key) =>
    setOrder(({ sort, direction }) => ({ sort: key, direction: key === sort && direction === 'asc' ? 'desc' : 'asc' }));
  return { ...order, onSort };
}
