import { keepPreviousData } from '@tanstack/react-query';

import { useListCorners } from '@/api/addresses/addresses';
import { useTranslation } from '@/core/format/translation';
import type { GeoPoint } from '@/core/geo';
import { useSettled } from '@/core/useSettled';
import { cornerSearch } from '@/features/addresses/rules/place';

/** A single letter would match half the city. */
const SHORTEST = 2;
const NOWHERE = { latitude: 0, longitude: 0 };

/** The corners that match a typed line, after a pause. Undefined until there is an answer. */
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
