import type { ReactNode } from 'react';

import { VStack } from '@/design/VStack';

type Props = { first: boolean; last: boolean; children: ReactNode };

/** One row of a card, for a list that renders its rows one by one. */
export function RowSegment({ first, last, children }: Props) {
  const top = first ? 'rounded-t-lg border-t' : '';
  const bottom = last ? 'rounded-b-lg border-b' : '';
  return (
    <VStack className={`overflow-hidden border-x border-app-border bg-app-surface ${top} ${bottom}`}>{children}</VStack>
  );
}
