import type { AreaOutline } from '@/api/types/areaOutline';
import type { MapPoint } from '@/api/types/mapPoint';
import type { PlaceKind } from '@/api/types/placeKind';
import { MAPS_DIRECTIONS_URL, WAZE_URL } from '@/core/config';

export type GeoPoint = MapPoint;
export type Bounds = Omit<AreaOutline, 'shape'>;

/** A labelled mark on a map; `tone` is a colour name of the palette. */
export type Placemark = GeoPoint & { key: string; label: string; tone?: string };

/** Half the side of the map section around a single point, in degrees. */
const CLOSE_UP = 0.004;

export const PLACE_TONES = { pickup: 'info', delivery: 'primary' } as const satisfies Record<PlaceKind, string>;

export function pointOf({ latitude, longitude }: { [Side in keyof GeoPoint]?: number | null }): GeoPoint | null {
  return typeof latitude === 'number' && typeof longitude === 'number' ? { latitude, longitude } : null;
}

/** Rounds to a tenth of a metre. A database might round further digits, and return another point than was sent. */
export const rounded = ({ latitude, longitude }: GeoPoint): GeoPoint => ({
  latitude: Number(latitude.toFixed(6)),
  longitude: Number(longitude.toFixed(6)),
});

export const placemarks = (places: (GeoPoint & { kind: PlaceKind; name: string })[]): Placemark[] =>
  places.map(({ kind, name, latitude, longitude }, position) => ({
    key: `${kind}-${position}`,
    label: name,
    tone: PLACE_TONES[kind],
    latitude,
    longitude,
  }));

export const centreOf = ({ west, south, east, north }: Bounds): GeoPoint => ({
  latitude: (south + north) / 2,
  longitude: (west + east) / 2,
});

/** The smallest box around all of them. */
export function framing(boxes: Bounds[]): Bounds | null {
  if (!boxes.length) return null;
  return {
    west: Math.min(...boxes.map(({ west }) => west)),
    south: Math.min(...boxes.map(({ south }) => south)),
    east: Math.max(...boxes.map(({ east }) => east)),
    north: Math.max(...boxes.map(({ north }) => north)),
  };
}

export const holds = ({ west, south, east, north }: Bounds, { latitude, longitude }: GeoPoint) =>
  west <= longitude && longitude <= east && south <= latitude && latitude <= north;

export const around = (point: GeoPoint) => boxOf(point, CLOSE_UP);

export const spanning = (points: GeoPoint[]) =>
  framing(points.map((point) => boxOf(point, points.length > 1 ? 0 : CLOSE_UP)));

/** A link that opens directions to a point in the phone's map app. */
export const navigationUrl = (point: GeoPoint) =>
  `${MAPS_DIRECTIONS_URL}?${new URLSearchParams({ api: '1', destination: pairOf(point) })}`;

export const wazeUrl = (point: GeoPoint) =>
  `${WAZE_URL}?${new URLSearchParams({ ll: pairOf(point), navigate: 'yes' })}`;

const pairOf = ({ latitude, longitude }: GeoPoint) => `${latitude},${longitude}`;

const boxOf = ({ latitude, longitude }: GeoPoint, margin: number): Bounds => ({
  west: longitude - margin,
  south: latitude - margin,
  east: longitude + margin,
  north: latitude + margin,
});
