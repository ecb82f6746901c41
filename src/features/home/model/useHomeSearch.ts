import { useState } from 'react';

import type { ShelfFilterValue } from '@/features/catalogue/rules/shelfFilters';

/** The backend refuses longer searches. */
const LONGEST = 100;

export type HomeSearch = ReturnType<typeof useHomeSearch>;

/**
 * The search, category and filters of the home's catalogue. `searched` comes from the page's address, where other pages
 * put their searches. `onEdited` removes it there, so that the same search can be sent a second time.
 */
export function useHomeSearch(searched: string | undefined, onEdited: () => void) {
  const sent = searched?.slice(0, LONGEST);
  const [lastSent, setLastSent] = useState(sent);
  // The search field keeps its own text; a new object here overwrites it.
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
    /** The trimmed text, updated when the typing pauses. */
    search,
    /** Whether another page has sent the search, also after its words were changed here. */
    fromOtherPage: given.text !== '',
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
