import { useNavigationContainerRef } from 'expo-router';
import { useState } from 'react';

/** Renders the app again after a crash. */
export function useRedraw(redraw: () => Promise<void>) {
  const container = useNavigationContainerRef();
  // The router loses its routes together with the crashed tree.
  const [pages] = useState(() => (container.isReady() ? container.getRootState() : null));
  return {
    again: () => {
      if (pages) container.resetRoot(pages);
      return redraw();
    },
    /** Begins without a page. Otherwise the link that opened the app would open its page again. */
    atHome: () => {
      const { routes, ...root } = container.getRootState();
      container.resetRoot({ ...root, routes: routes.map(({ name, key }) => ({ name, key })) });
      return redraw();
    },
  };
}
