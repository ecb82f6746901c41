import { router } from 'expo-router';

import { useGetRoute } from '@/core/router';
import { COURIER_ROOT } from '@/shell/navigation/paths';

const TABS_GROUP = '(tabs)';

/** Returns a function that opens a tab. From a page above the tabs, it closes the pages that lie over them. */
export function useReach() {
  const getRoute = useGetRoute();

  return (href: string) => {
    const { folders } = getRoute();
    const group = folders.includes(TABS_GROUP) ? folders.slice(0, folders.indexOf(TABS_GROUP)).join('/') : null;
    const target = href.split(/[/?]/)[1] === COURIER_ROOT.slice(1) ? 'courier' : '';
    if (group === target) router.navigate(href);
    else router.dismissTo(href);
  };
}
