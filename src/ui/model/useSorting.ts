import { useState } from 'react';

import type { SortState, SortDirection } from '@/core/listFilters';

/** The sort order of a list. Choosing the same key again reverses it. */
export function useSorting<Key extends string>(first: Key): SortState<Key> {
  const [order, setOrder] = useState<{ sort: Key; direction: SortDirection }>({ sort: first, direction: 'asc' });
  const onSort = (key: Key) =>
    setOrder(({ sort, direction }) => ({ sort: key, direction: key === sort && direction === 'asc' ? 'desc' : 'asc' }));
  return { ...order, onSort };
}
