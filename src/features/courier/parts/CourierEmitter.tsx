import type { ReactNode } from 'react';

import { LiveQueries } from '@/core/server/LiveQueries';
import { LazyComponent } from '@/ui/blocks/LazyComponent';

/** Loaded late: a browser's first bundle has all layouts, and customers don't need this one. */
const fetchControl = async () => (await import('@/features/courier/parts/SharingControl')).SharingControl;

/** Wraps all of a courier's pages and shares the position, also while another page lies over them. */
export function CourierEmitter({ children }: { children: ReactNode }) {
  return (
    <>
      {children}
      <LiveQueries>
        <LazyComponent fetch={fetchControl} props={{}} />
      </LiveQueries>
    </>
  );
}
