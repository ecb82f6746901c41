import { useState } from 'react';

import type { ShelfFilterValue } from '@/features/catalogue/rules/shelfFilters';

/** The backend refuses a longer text. */
const LONGEST = 100;

export type HomeSearch = ReturnType<typeof useHomeSearch>;

/**
 * What the home's catalogue is narrowed to. `searched` is a search from another page, as the home's address holds it;
 * `onEdited` takes it out of there, so that the same words count again when they are sent a second time.
 */
export function useHomeSearch(searched: string | undefined, onEdited: () => void) {
  const sent = searched?.slice(0, LONGEST);
  const [lastSent, setLastSent] = useState(sent);
  // The field keeps what is typed to itself; each new record here replaces that.
  const [given, setGiven] = useState({ text: sent ?? '' });
  const [search, setSearch] = useState(given.text.trim());
  const [category, setCategory] = useState<string>();
  const [filters, setFilters] = useState<ShelfFilterValue>({});

  if (sent !== lastSent) {
    setLastSent(sent);
    if (sent !== undefined) setGiven({ text: sent });
  }
  const onEdit = () => {
    if (sent !== undefined) onEdited();
  };

  return {
    field: { given, onEdit, onSettle: setSearch },
    /** Trimmed, and only once the typing has paused. */
    search,
    category,
    setCategory,
    filters,
    setFilters,
    query: { ...(search ? filters : {}), category, search: search || undefined },
    clear: () => {
      onEdit();
      setGiven({ text: '' });
      setCategory(undefined);
      setFilters({});
    },
  };
}
