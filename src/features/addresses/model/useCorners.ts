import { keepPreviousData } from '@tanstack/react-query';

import { useListCorners } from '@/api/addresses/addresses';
import { useTranslation } from '@/core/format/translation';
import type { GeoPoint } from '@/core/geo';
import { useSettled } from '@/core/useSettled';
import { cornerSearch } from '@/features/addresses/rules/place';

/** One letter would fit half the city. */
const SHORTEST = 2;
const NOWHERE = { latitude: 0, longitude: 0 };

/** The corners that fit a line once its typing rests; absent while nothing is searched or known. */
export function useCorners(line: string, near: GeoPoint | null) {
  const { t } = useTranslation();
  const terms = cornerSearch(useSettled(line), t);
  const enabled = near !== null && terms.street.length >= SHORTEST;
  const { data } = useListCorners(
    { ...terms, ...(near ?? NOWHERE) },
    { query: { enabled, placeholderData: keepPreviousData } },
  );
  return enabled ? data : undefined;
}
