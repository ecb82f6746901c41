import { useNavigationContainerRef } from 'expo-router';
import { useState } from 'react';

/** Draws the app again with the pages that were open, which the router forgets together with the tree that held them. */
export function useTryAgain(redraw: () => Promise<void>) {
  const container = useNavigationContainerRef();
  const [pages] = useState(() => (container.isReady() ? container.getRootState() : null));
  return () => {
    if (pages) container.resetRoot(pages);
    return redraw();
  };
}
