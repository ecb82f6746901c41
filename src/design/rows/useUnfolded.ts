import { useState } from 'react';

/** The rows that somebody has unfolded, by their keys: a list reuses its rows, so they can't remember it themselves. */
export function useUnfolded() {
  const [keys, setKeys] = useState<readonly string[]>([]);
  return {
    isUnfolded: (key: string) => keys.includes(key),
    fold: (key: string) => setKeys(keys.includes(key) ? keys.filter((one) => one !== key) : [...keys, key]),
  };
}
