import { type ReactNode, useEffect } from 'react';

import { useSession } from '@/core/session/SessionProvider';
import { useAccountKey } from '@/core/storage/accountStore';
import { markDrawn } from '@/shell/launch/launch';
import { Gate } from '@/shell/navigation/Gate';
import { PAGES, type PagePath } from '@/shell/pages';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { useRoleTabs } from '@/shell/tabs/useRoleTabs';
import { PageBoundary } from '@/shell/trouble/PageBoundary';

type Props = {
  at: PagePath;
  /** Renders the screen, which passes `place` on to `Screen`. */
  children: (place: ScreenPlace) => ReactNode;
};

/** One page of the app, with the access rules and tabs that `PAGES` gives it. */
export function Page({ at, children }: Props) {
  const { need, closedTo } = PAGES[at];
  return (
    <Gate need={need} closedTo={closedTo}>
      <PageBoundary>
        <Placed key={useAccountKey()} at={at}>
          {children}
        </Placed>
      </PageBoundary>
    </Gate>
  );
}

function Placed({ at, children }: Props) {
  const { tabs: tabSet, tab, back } = PAGES[at];
  const { user } = useSession();
  const { tabs, select } = useRoleTabs(tabSet === 'own' ? undefined : tabSet);

  useEffect(() => {
    if (at !== '/') markDrawn(); // the home calls it itself, once its content is there
  }, [at]);

  const place: ScreenPlace = {
    ...(tabSet && { tabs, onTabSelect: select }),
    activeTab: tab,
    back: typeof back === 'function' ? back(user) : back,
  };
  return children(place);
}
