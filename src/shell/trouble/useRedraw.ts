import { useNavigationContainerRef } from 'expo-router';
import { useState } from 'react';

/** Draws the app again after a crash. */
export function useRedraw(redraw: () => Promise<void>) {
  const container = useNavigationContainerRef();
  // The router forgets them together with the tree that held them.
  const [pages] = useState(() => (container.isReady() ? container.getRootState() : null));
  return {
    again: () => {
      if (pages) container.resetRoot(pages);
      return redraw();
    },
    /** Begins without any page, or the one that a link had opened the app with would come back. */
    atHome: () => {
      const { routes, ...root } = container.getRootState();
      container.resetRoot({ ...root, routes: routes.map(({ name, key }) => ({ name, key })) });
      return redraw();
    },
  };
}
