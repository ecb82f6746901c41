import type { AreaFields } from '@/api/types/areaFields';
import type { CoverageArea } from '@/api/types/coverageArea';
import type { GeoPoint } from '@/core/geo';
import { queriesUnder } from '@/core/server/queriesUnder';
import { FEWEST_CORNERS, pointsOf, shapeOf } from '@/features/admin/areas/rules/outline';

export type AreaDraft = { name: string; timezone: string; position: string; points: GeoPoint[] };

export const areaQueries = queriesUnder('/api/admin/areas', '/api/config');

const USUAL_POSITION = 100;

export const draftOf = (area: CoverageArea | null, timezone: string): AreaDraft => ({
  name: area?.name ?? '',
  timezone: area?.timezone ?? timezone,
  position: String(area?.position ?? USUAL_POSITION),
  points: area ? pointsOf(area.outline.shape) : [],
});

/** True for each invalid field. An empty priority counts as 0. */
export const areaFaults = ({ name, timezone, position, points }: AreaDraft): Record<keyof AreaDraft, boolean> => ({
  name: !name.trim(),
  timezone: !timezone.trim(),
  position: !Number.isInteger(Number(position)) || Number(position) < 0,
  points: points.length < FEWEST_CORNERS,
});

export const areaHolds = (draft: AreaDraft) => !Object.values(areaFaults(draft)).includes(true);

export const areaBody = ({ name, timezone, position, points }: AreaDraft): AreaFields => ({
  name: name.trim(),
  shape: shapeOf(points),
  timezone: timezone.trim(),
  position: Number(position),
});
