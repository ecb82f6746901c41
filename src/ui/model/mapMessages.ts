import zod from 'zod';

import type { ConfigMap } from '@/api/types/configMap';
import type { Bounds, GeoPoint, Placemark } from '@/core/geo';
import { parseJson } from '@/core/server/parseJson';
import { coverageLayers, mapStyle, mapZoom, sketchLayers } from '@/design/tokens/mapStyle';
import type { Palette } from '@/design/tokens/palette';

export const VIEWER_READY = 'viewer:ready';
export const VIEWER_MOVED = 'viewer:moved';
export const VIEWER_TRACED = 'viewer:traced';
export const VIEWER_CLOSED = 'viewer:closed';
const VIEWER_DRAW = 'viewer:draw';
const VIEWER_TRACE = 'viewer:trace';

export type MapScene = {
  /** GeoJSON geometries as text. By default the whole delivery area. */
  shapes?: string[];
  marks?: Placemark[];
  /** Draws a line through these points. */
  path?: GeoPoint[];
  /** The position of the pin. */
  pick?: GeoPoint | null;
  /** The area that is visible at first. */
  bounds?: Bounds | null;
  /** Lets the user place and move the pin. */
  draggable?: boolean;
};

const point = zod.object({ latitude: zod.number().min(-90).max(90), longitude: zod.number().min(-180).max(180) });
const message = zod.discriminatedUnion('type', [
  zod.object({ type: zod.literal(VIEWER_READY) }),
  zod.object({ type: zod.literal(VIEWER_MOVED), point }),
  zod.object({ type: zod.literal(VIEWER_TRACED), points: zod.array(point) }),
  zod.object({ type: zod.literal(VIEWER_CLOSED) }),
]);

/** Parses a message from the map page. Returns null for any other message. */
export const readMapMessage = (text: unknown) => message.safeParse(parseJson(text)).data ?? null;

/** Tells the map page what to draw, instead of everything that it has drawn before. */
export function drawMessage(drawing: ConfigMap, palette: Palette, attribution: string, scene: MapScene) {
  const colors: Record<string, string | undefined> = palette;
  return JSON.stringify({
    type: VIEWER_DRAW,
    style: mapStyle(palette, { basemapUrl: drawing.basemap_url, glyphsUrl: drawing.glyphs_url, attribution }),
    coverageLayers: coverageLayers(palette),
    coverage: scene.shapes ?? [drawing.coverage.shape],
    marks: scene.marks?.map((mark) => ({ ...mark, tone: colors[mark.tone ?? ''] })) ?? [],
    path: scene.path ?? [],
    pick: scene.pick ?? null,
    bounds: scene.bounds ?? null,
    draggable: scene.draggable ?? false,
    minZoom: mapZoom.min,
    maxZoom: mapZoom.max,
    pin: palette.primary,
    ring: palette.surface,
  });
}

/** Tells the map page which polygon the user is drawing. */
export const traceMessage = (palette: Palette, tracing: boolean, sketch: GeoPoint[] | null) =>
  JSON.stringify({
    type: VIEWER_TRACE,
    tracing,
    points: sketch ?? [],
    sketchLayers: sketchLayers(palette),
    pin: palette.primary,
    ring: palette.surface,
  });
