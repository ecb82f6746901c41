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
  /** Draws the screen, which hands what it is given to its `Screen`. */
  children: (place: ScreenPlace) => ReactNode;
};

/** One page of the app, guarded and placed as `PAGES` says. */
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
  const { tabs: whose, tab, back } = PAGES[at];
  const { user } = useSession();
  const { tabs, select } = useRoleTabs(whose === 'own' ? undefined : whose);

  useEffect(() => {
    if (at !== '/') markDrawn(); // the home has more to wait for, and tells it itself
  }, [at]);

  const place: ScreenPlace = {
    ...(whose && { tabs, onTabSelect: select }),
    activeTab: tab,
    back: typeof back === 'function' ? back(user) : back,
  };
  return children(place);
}
