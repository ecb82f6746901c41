import { useState } from 'react';

/** Reloads the page, since a script that failed to load is never requested again. */
export function useRedraw() {
  const [address] = useState(() => window.location.href);
  return {
    again: () => window.location.assign(address),
    atHome: () => window.location.assign('/'),
  };
}
