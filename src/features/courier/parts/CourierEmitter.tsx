import type { ReactNode } from 'react';

import { Late } from '@/ui/blocks/Late';

/** Every layout comes with a browser's first page, also a customer's. */
const fetchControl = async () => (await import('@/features/courier/parts/SharingControl')).SharingControl;

/** Around all of a courier's pages, outside their guards. */
export function CourierEmitter({ children }: { children: ReactNode }) {
  return (
    <>
      {children}
      <Late part={fetchControl} props={{}} />
    </>
  );
}
