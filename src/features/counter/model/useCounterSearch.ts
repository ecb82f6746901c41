import { useState } from 'react';

import { useFindCounterVariants } from '@/api/counter/counter';
import { findCounterVariantsQueryParams } from '@/api/counter/counter.zod';
import type { FindCounterVariantsParams } from '@/api/types/findCounterVariantsParams';
import { useSettled } from '@/core/useSettled';

/** Searches the shop's own stock once typing has paused; an emptied field ends the search at once. */
export function useCounterSearch() {
  const [text, setText] = useState('');
  const sought = text.trim();
  const q = useSettled(sought);
  const searching = sought !== '' && goesOn(q, sought) && findCounterVariantsQueryParams.safeParse({ q }).success;
  const found = useFindCounterVariants(
    { q },
    {
      query: {
        enabled: searching,
        // Under another search, the product that was found before would be sold by whoever is quick.
        placeholderData: (former, query) => (goesOn(soughtIn(query?.queryKey), q) ? former : undefined),
      },
    },
  );
  return { text, setText, found: searching ? found : null };
}

const soughtIn = (key: readonly unknown[] = []) => (key[1] as FindCounterVariantsParams | undefined)?.q ?? '';

/** Whether letters were only added or taken off. */
const goesOn = (former: string, now: string) => now.startsWith(former) || former.startsWith(now);
