import type { GeoPoint } from '@/core/geo';
import { parseJson } from '@/core/server/parseJson';

export const FEWEST_CORNERS = 3;

/** The corners of a GeoJSON polygon's outer ring, without the closing one. Empty if the text isn't such a polygon. */
export function pointsOf(shape: string): GeoPoint[] {
  const ring = (parseJson(shape) as { coordinates?: unknown[] } | null)?.coordinates?.[0];
  if (!Array.isArray(ring) || ring.length <= FEWEST_CORNERS || !ring.every(isPosition)) return [];
  return ring.slice(0, -1).map(([longitude, latitude]) => ({ latitude, longitude }));
}

export function shapeOf(points: GeoPoint[]) {
  const corners = points.map(({ longitude, latitude }) => [longitude, latitude]);
  return JSON.stringify({ type: 'Polygon', coordinates: [[...corners, corners[0]]] });
}

const isPosition = (position: unknown): position is [number, number] =>
  Array.isArray(position) && Number.isFinite(position[0]) && Number.isFinite(position[1]);
