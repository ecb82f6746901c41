import { keepPreviousData } from '@tanstack/react-query';
import { useState } from 'react';

import { useFindCounterVariants } from '@/api/counter/counter';
import { findCounterVariantsQueryParams } from '@/api/counter/counter.zod';
import { useSettled } from '@/design/typing/useSettled';

/** Searches the shop's own stock once typing has paused; an emptied field ends the search at once. */
export function useCounterSearch() {
  const [text, setText] = useState('');
  const sought = text.trim();
  const q = useSettled(sought);
  const searching = sought !== '' && findCounterVariantsQueryParams.safeParse({ q }).success;
  const found = useFindCounterVariants({ q }, { query: { enabled: searching, placeholderData: keepPreviousData } });
  return { text, setText, found: searching ? found : null };
}
