import { router, useSegments } from 'expo-router';

import { COURIER_ROOT } from '@/shell/paths';

const TABS_GROUP = '(tabs)';

/** Leads to a tab: in place from a tab beside it, and from a page above the tabs by closing what lies over them. */
export function useReach() {
  const segments: string[] = useSegments();
  const group = segments.includes(TABS_GROUP) ? segments.slice(0, segments.indexOf(TABS_GROUP)).join('/') : null;

  return (href: string) => {
    const target = href.split(/[/?]/)[1] === COURIER_ROOT.slice(1) ? 'courier' : '';
    if (group === target) router.navigate(href);
    else router.dismissTo(href);
  };
}
