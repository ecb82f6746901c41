import { useIsFetching } from '@tanstack/react-query';
import { useEffect } from 'react';

import { useSession } from '@/core/session/SessionProvider';
import { fetchPage, pagesArrived, pathOf, routeFiles } from '@/shell/lazyPages/pageScripts.web';
import { type AccountKind, accountKind } from '@/shell/navigation/accountKind';
import type { PagePath } from '@/shell/pages';

/** Milliseconds without any request after which the app counts as idle. */
const REST = 1000;

const SHOP: PagePath[] = ['/', '/product/[slug]', '/categories', '/cart', '/store/[slug]', '/orders', '/profile'];

/** The pages that each kind of user probably opens next, most likely first. */
const NEXT: Record<AccountKind | 'guest', PagePath[]> = {
  guest: [...SHOP, '/sign-in'],
  customer: [...SHOP, '/checkout', '/orders/[id]'],
  vendor: [
    '/vendor',
    '/vendor/suborders/[id]',
    '/vendor/products',
    '/vendor/messages',
    '/vendor/settlements',
    '/vendor/store',
  ],
  courier: ['/courier', '/courier/available', '/courier/delivered', '/profile'],
  panel: ['/admin', '/admin/orders', '/admin/orders/[id]', '/admin/today', '/profile'],
};

/** While the app is idle, prefetches the scripts of the pages that the user probably opens next, one at a time. */
export function PrefetchPages() {
  const { status, user } = useSession();
  const resting = useIsFetching() === 0 && status !== 'loading';
  const kind = user ? accountKind(user) : 'guest';

  useEffect(() => {
    // In development all pages come in one script.
    if (!resting || __DEV__ || savesData()) return;
    const stop = new AbortController();
    void fetchInTurn(NEXT[kind], stop.signal);
    return () => stop.abort();
  }, [resting, kind]);

  return null;
}

const savesData = () => (navigator as { connection?: { saveData?: boolean } }).connection?.saveData;

async function fetchInTurn(paths: PagePath[], signal: AbortSignal) {
  await pagesArrived();
  await new Promise((resolve) => setTimeout(resolve, REST));
  for (const file of paths.flatMap((path) => routeFiles().filter((one) => pathOf(one) === path))) {
    if (signal.aborted || !(await fetchPage(file))) return;
  }
}
