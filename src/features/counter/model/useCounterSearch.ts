import { useState } from 'react';

import { useFindCounterVariants } from '@/api/counter/counter';
import { findCounterVariantsQueryParams } from '@/api/counter/counter.zod';
import type { FindCounterVariantsParams } from '@/api/types/findCounterVariantsParams';
import { useSettled } from '@/core/useSettled';

/** Searches the shop's own stock when typing pauses. Clearing the field ends the search at once. */
export function useCounterSearch() {
  const [text, setText] = useState('');
  const sought = text.trim();
  const q = useSettled(sought);
  const searching = sought !== '' && isSameSearch(q, sought) && findCounterVariantsQueryParams.safeParse({ q }).success;
  const found = useFindCounterVariants(
    { q },
    {
      query: {
        enabled: searching,
        // Former results stay only while the same text is typed on: under another search a quick tap would sell them.
        placeholderData: (former, query) => (isSameSearch(soughtIn(query?.queryKey), q) ? former : undefined),
      },
    },
  );
  return { text, setText, found: searching ? found : null };
}

const soughtIn = (key: readonly unknown[] = []) => (key[1] as FindCounterVariantsParams | undefined)?.q ?? '';

/** Whether letters were only added or removed at the end. */
const isSameSearch = (former: string, current: string) => current.startsWith(former) || former.startsWith(current);
