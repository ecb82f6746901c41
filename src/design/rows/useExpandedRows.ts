import { useState } from 'react';

/** The keys of the expanded rows. A list recycles its rows, so they can't keep this state themselves. */
export function useExpandedRows() {
  const [keys, setKeys] = useState<readonly string[]>([]);
  return {
    isExpanded: (key: string) => keys.includes(key),
    toggle: (key: string) => setKeys(keys.includes(key) ? keys.filter((one) => one !== key) : [...keys, key]),
  };
}
