import { useState } from 'react';

import { useRowKey } from '@/design/rows/useRowKey';

/** The time when this was drawn or last looked at the clock, in milliseconds; a reused row looks anew. */
export function useNow() {
  const row = useRowKey();
  const read = () => ({ row, now: Date.now() });
  const [seen, setSeen] = useState(read);
  if (seen.row !== row) setSeen(read);
  return { now: seen.now, update: () => setSeen(read) };
}
