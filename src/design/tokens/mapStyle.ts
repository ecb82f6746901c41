/*
 * Turns a palette into MapLibre layers: a complete base style, and two pairs of layers that can be
 * laid over it. The base style declares the one source that its own layers read. The coverage and
 * sketch pairs name sources which that style doesn't declare, so those have to be added to the map
 * under the same names. Colours are worked out when a function is called, so a change of mode
 * needs a new call.
 */
import { withAlpha } from '@/design/tokens/colors';
import type { Palette } from '@/design/tokens/palette';

const BASEMAP = 'basemap';
const COVERAGE = 'coverage';
const SKETCH = 'sketch';

/**
 * The road widths have their last stop at zoom 17 and keep that width up to 18.
 */
export const mapZoom = { min: 8, max: 18 };

/** Classes of roads, with the zoom levels and widths between which they grow. */
const ROADS = {
  minor: { classes: ['minor', 'service', 'unclassified', 'residential'], widths: [13, 0.6, 15, 2, 17, 7] },
  medium: { classes: ['secondary', 'tertiary'], widths: [11, 0.8, 14, 4, 17, 12] },
  major: { classes: ['motorway', 'trunk', 'primary'], widths: [10, 1, 14, 6, 17, 18] },
};

/**
 * MapLibre expressions that read a property of the feature being drawn.
 */
const CLASS = ['get', 'class'];
const NAME = ['get', 'name'];

type Addresses = { basemapUrl: string; glyphsUrl: string; attribution: string };

/** A MapLibre style document over one OpenMapTiles archive, in the colours of the mode in force. */
export function mapStyle(palette: Palette, { basemapUrl, glyphsUrl, attribution }: Addresses) {
  const over = (layer: string) => ({ source: BASEMAP, 'source-layer': layer });
  // Shared by land cover and parks. An opacity of 0.5 adds the digits 80, so the dark mode's
  // `#5FD877` becomes `#5FD87780`.
  const green = { 'fill-color': withAlpha(palette.success, 0.5) };
  const water = withAlpha(palette.info, 0.55);
  const halo = (color: string) => ({ 'text-halo-color': color, 'text-halo-width': 1.4 });

  // `literal` keeps MapLibre from reading the list of classes as an expression. The widths are
  // pairs of zoom and width, and base 1.6 makes growth speed up towards the upper stop: a minor
  // road at zoom 14, halfway from 0.6 to 2, is about 1.14 wide, not 1.3.
  const road = (band: keyof typeof ROADS) => ({
    id: `road-${band}`,
    type: 'line',
    ...over('transportation'),
    filter: ['in', CLASS, ['literal', ROADS[band].classes]],
    layout: { 'line-cap': 'round', 'line-join': 'round' },
    paint: {
      'line-color': palette.surface,
      'line-width': ['interpolate', ['exponential', 1.6], ['zoom'], ...ROADS[band].widths],
    },
  });

  // MapLibre paints layers in this order, later ones on top. Minor roads therefore come before
  // major ones, which cover them at junctions, and the labels come last so that nothing hides
  // them.
  return {
    version: 8,
    glyphs: glyphsUrl,
    sources: { [BASEMAP]: { type: 'vector', url: `pmtiles://${basemapUrl}`, attribution } },
    layers: [
      { id: 'ground', type: 'background', paint: { 'background-color': palette.surfaceVariant } },
      {
        id: 'green',
        type: 'fill',
        ...over('landcover'),
        filter: ['in', CLASS, ['literal', ['grass', 'wood', 'farmland']]],
        paint: green,
      },
      { id: 'park', type: 'fill', ...over('park'), paint: green },
      { id: 'water', type: 'fill', ...over('water'), paint: { 'fill-color': water } },
      {
        id: 'stream',
        type: 'line',
        ...over('waterway'),
        paint: { 'line-color': water, 'line-width': ['interpolate', ['linear'], ['zoom'], 12, 0.6, 17, 3] },
      },
      {
        id: 'building',
        type: 'fill',
        ...over('building'),
        minzoom: 14,
        paint: { 'fill-color': withAlpha(palette.border, 0.85), 'fill-outline-color': palette.surfaceVariant },
      },
      road('minor'),
      road('medium'),
      road('major'),
      {
        id: 'rail',
        type: 'line',
        ...over('transportation'),
        filter: ['==', CLASS, 'rail'],
        paint: { 'line-color': palette.border, 'line-width': 1.2, 'line-dasharray': [3, 2] },
      },
      {
        id: 'road-label',
        type: 'symbol',
        ...over('transportation_name'),
        minzoom: 14,
        layout: {
          'symbol-placement': 'line',
          'text-field': NAME,
          'text-font': ['Noto Sans Regular'],
          'text-size': 11,
        },
        paint: { 'text-color': palette.textMuted, ...halo(palette.surfaceVariant) },
      },
      {
        id: 'place-label',
        type: 'symbol',
        ...over('place'),
        layout: {
          'text-field': NAME,
          'text-font': ['Noto Sans Medium'],
          'text-size': ['match', CLASS, 'city', 17, 'town', 13, 11],
        },
        paint: { 'text-color': palette.text, ...halo(palette.background) },
      },
    ],
  };
}

/** The area that deliveries reach. */
export function coverageLayers({ primary }: Palette) {
  // The outline follows the fill so that it's drawn over it.
  return [
    { id: 'coverage-fill', type: 'fill', source: COVERAGE, paint: { 'fill-color': withAlpha(primary, 0.12) } },
    {
      id: 'coverage-line',
      type: 'line',
      source: COVERAGE,
      paint: { 'line-color': primary, 'line-width': 2, 'line-dasharray': [4, 2] },
    },
  ];
}

/** A polygon that is being drawn. */
export function sketchLayers({ primary }: Palette) {
  // The fill is about twice as opaque as that of the coverage area, 0.25 against 0.12, so a sketch
  // stands out on top of it.
  return [
    { id: 'sketch-fill', type: 'fill', source: SKETCH, paint: { 'fill-color': withAlpha(primary, 0.25) } },
    { id: 'sketch-line', type: 'line', source: SKETCH, paint: { 'line-color': primary, 'line-width': 3 } },
  ];
}
