import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { useInWindow } from '@/design/rows/useInWindow';
import { firstSight, sightAt } from '@/features/cards/rules/railPlaces';

/** Which cards of a rail are drawn and animated. A `stride` is a card with its gap; `spot` is the ref of a view around the rail. */
export function useRailSight(stride: number) {
  const { spot, shown } = useInWindow();
  const screenful = firstSight(useWindowDimensions().width, stride);
  const [sight, setSight] = useState(screenful);
  // A window that grows shows more cards without a scroll event.
  const { first } = sight;
  const last = Math.max(sight.last, first + screenful.last);
  const reach = Math.max(sight.reach, first + screenful.reach);
  return {
    spot,
    shown,
    follow: (offset: number, width: number) => setSight((before) => sightAt(before, offset, width, stride)),
    near: (index: number) => index <= reach,
    inSight: (index: number) => shown && first <= index && index <= last,
  };
}
