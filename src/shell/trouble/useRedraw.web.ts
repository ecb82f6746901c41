import { useState } from 'react';

/** Loads the page anew: a part of the app that didn't arrive is asked for only once. */
export function useRedraw() {
  const [address] = useState(() => window.location.href);
  return {
    again: () => window.location.assign(address),
    atHome: () => window.location.assign('/'),
  };
}
