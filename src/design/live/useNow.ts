import { useState } from 'react';

import { useRowKey } from '@/design/rows/useRowKey';

/** The time in milliseconds at the first render or the last `update`. A recycled row reads the clock again. */
export function useNow() {
  const row = useRowKey();
  const read = () => ({ row, now: Date.now() });
  const [seen, setSeen] = useState(read);
  if (seen.row !== row) setSeen(read);
  return { now: seen.now, update: () => setSeen(read) };
}
