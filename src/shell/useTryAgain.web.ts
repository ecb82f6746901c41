import { useState } from 'react';

/** Loads the page anew: a part of the app that didn't arrive is asked for only once. */
export function useTryAgain() {
  const [address] = useState(() => window.location.href);
  return () => window.location.assign(address);
}
