import type { ReactNode } from 'react';

import { LiveQueries } from '@/core/server/LiveQueries';
import { Late } from '@/ui/blocks/Late';

/** Every layout comes with a browser's first page, also a customer's. */
const fetchControl = async () => (await import('@/features/courier/parts/SharingControl')).SharingControl;

/** Around all of a courier's pages, outside their guards; it goes on when another page lies over them. */
export function CourierEmitter({ children }: { children: ReactNode }) {
  return (
    <>
      {children}
      <LiveQueries>
        <Late part={fetchControl} props={{}} />
      </LiveQueries>
    </>
  );
}
