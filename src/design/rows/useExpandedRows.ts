import { useState } from 'react';

/** The rows that somebody has unfolded, by their keys: a list reuses its rows, so they can't remember it themselves. */
export function useExpandedRows() {
  const [keys, setKeys] = useState<readonly string[]>([]);
  return {
    isExpanded: (key: string) => keys.includes(key),
    toggle: (key: string) => setKeys(keys.includes(key) ? keys.filter((one) => one !== key) : [...keys, key]),
  };
}
