import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { useToday } from '@/design/live/useToday';

/** The backend's midnight may come a moment after the device's. */
const LATER = 10_000;

/** Reads everything on view again after midnight, when whatever is named after today begins anew. */
export function NewDay() {
  const cache = useQueryClient();
  const today = useToday();
  const [first] = useState(today);

  useEffect(() => {
    if (today === first) return;
    const timer = setTimeout(() => void cache.invalidateQueries(), LATER);
    return () => clearTimeout(timer);
  }, [today, first, cache]);

  return null;
}
