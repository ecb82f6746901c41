import { useState } from 'react';
import { Dimensions } from 'react-native';

import { useInWindow } from '@/design/rows/useInWindow';
import { firstSight, sightAt } from '@/features/cards/rules/railPlaces';

/** Which cards of a rail, one `stride` apart, are worth drawing and moving; `spot` goes on a view around the rail. */
export function useRailSight(stride: number) {
  const { spot, shown } = useInWindow();
  const [{ first, last, reach }, setSight] = useState(() => firstSight(Dimensions.get('window').width, stride));
  return {
    spot,
    shown,
    follow: (offset: number, width: number) => setSight((before) => sightAt(before, offset, width, stride)),
    near: (place: number) => place <= reach,
    inSight: (place: number) => shown && first <= place && place <= last,
  };
}
