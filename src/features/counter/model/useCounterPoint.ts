import { useState } from 'react';

import type { CounterPoint } from '@/api/types/counterPoint';

/** The point of sale in use: the picked one while it is listed, else the only one, else none. */
export function useCounterPoint(points: CounterPoint[], initial = '') {
  const [picked, pick] = useState(initial);
  const only = points.length === 1 ? points[0] : undefined;
  const point = points.find(({ emission_point_id }) => emission_point_id === picked) ?? only;
  return { chosen: point?.emission_point_id ?? '', pick, only };
}
