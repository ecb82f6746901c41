/*
 * Pins the results of the token functions to exact values, worked out from the real palettes and
 * springs and not from mocks. Changing a colour or a spring constant can therefore fail a test
 * here although the logic still holds, and the expected value then has to change with it.
 */
import { hexToRgb, withAlpha } from '@/design/tokens/colors';
import { coverageLayers, mapStyle } from '@/design/tokens/mapStyle';
import { companyMarkColours, markColours } from '@/design/tokens/marks';
import { springCurve } from '@/design/tokens/motion';
import { chipPaint, DEAL } from '@/design/tokens/paints';
import { palettes } from '@/design/tokens/palette';
import { colorVars, elevationVars, fontVars, scaleVars } from '@/design/tokens/variables';
import { storeWash, washAt, washLine } from '@/design/tokens/washes';

// 0.12 × 255 is 30.6, which rounds to 31, or 1f; 0.5 gives 127.5 and rounds up to 128, or 80. The
// values 7 and -1 are clamped to 1 and 0.
test.each([
  [0.12, '#2563EB1f'],
  [0.5, '#2563EB80'],
  [7, '#2563EBff'],
  [-1, '#2563EB00'],
])('opacity %d', (alpha, color) => {
  expect(withAlpha('#2563EB', alpha)).toBe(color);
});

// The hash is optional, and three digits are doubled: `fff` is read as `ffffff`.
test('channels of long and short colours', () => {
  expect([hexToRgb('#2563EB'), hexToRgb('fff')]).toEqual(['37 99 235', '255 255 255']);
});

// The simulation advances in steps of 1/240 s, so 600 ms is 144 steps. `firm` peaks at 1 because
// it's critically damped: 2 × √(340 × 0.85) equals its damping of 34.
test.each([
  ['snappy', 600, 1.051],
  ['firm', 675, 1],
  ['gentle', 662, 1.031],
  ['bouncy', 1183, 1.249],
] as const)('the %s spring takes %d ms and swings to %d', (name, duration, peak) => {
  const { easing, duration: taken } = springCurve(name);
  const points = easing.slice('linear('.length, -1).split(',').map(Number);
  expect(taken).toBe(duration);
  // 32 samples and the closing 1 make 33 points, so index 32 is the exact end of the movement.
  expect([points.length, points[0], points[32]]).toEqual([33, 0, 1]);
  expect(Math.max(...points)).toBe(peak);
});

// Lengths need `px` and times `ms`, while ratios and stacking levels must stay bare numbers.
// Colours are channels: the dark `onSolid`, `#0A0C10`, becomes 10 12 16.
test('style variables have the units that their readers need', () => {
  expect({ ...scaleVars(), ...fontVars(), ...elevationVars('dark'), ...colorVars(palettes.dark) }).toMatchObject({
    '--app-radius-full': '999px',
    '--app-pane-asideWide': '384px',
    '--app-ratio-band': 2.5,
    '--app-layer-toast': 10000,
    '--app-spring-firm-duration': '675ms',
    '--app-mark-cycle': '2400ms',
    '--app-font-hero': 'Archivo_900Black',
    '--app-elevation-md': '0 6px 20px rgba(0,0,0,.5)',
    '--app-on-solid': '10 12 16',
  });
});

test('a map in the colours of its mode', () => {
  const addresses = {
    basemapUrl: 'https://maps.ec/city.pmtiles',
    glyphsUrl: 'https://maps.ec/glyphs',
    attribution: '©',
  };
  const { sources, layers } = mapStyle(palettes.dark, addresses);
  const paintOf = (layer: string) => layers.find(({ id }) => id === layer)?.paint;
  expect(sources.basemap.url).toBe('pmtiles://https://maps.ec/city.pmtiles');
  expect(paintOf('park')).toEqual({ 'fill-color': '#5FD87780' });
  expect(paintOf('ground')).toEqual({ 'background-color': '#21252D' });
  // Relies on the fill being the first of the coverage layers.
  expect(coverageLayers(palettes.light)[0]!.paint).toEqual({ 'fill-color': '#2563EB1f' });
});

// Each mode has four washes, so index 5 wraps round to index 1, the second one. A single store
// colour serves as both ends of its gradient.
test('washes repeat, and a store with one colour or none has its own', () => {
  expect(washAt('light', 5)).toEqual({ deep: '#0369A1', light: '#0EA5E9' });
  expect([storeWash([]), storeWash(['#111111']), storeWash(['#111111', '#222222'])]).toEqual([
    null,
    { deep: '#111111', light: '#111111' },
    { deep: '#111111', light: '#222222' },
  ]);
  expect(washLine().start.y).toBeCloseTo(0.067, 4);
  expect(washLine().end.x).toBeCloseTo(0.75, 4);
});

test('the soft part of the mark takes the other mode’s colour', () => {
  expect(markColours('dark')).toEqual({ main: '#60A5FA', soft: '#2563EB' });
  expect(companyMarkColours('dark')).toEqual({ left: '#F4F6F8', right: '#00A8E8' });
});

// The cases with several states fix which of them wins, such as dashed over selected. In the last
// case the box is neutral and only the icon colour shows the tone.
test.each([
  [{ dashed: true, selected: true }, 'border-dashed border-app-primary bg-app-surface', 'primary'],
  [{ selected: true, deal: true, tinted: true }, `${DEAL.ring} ${DEAL.fill}`, 'onSolid'],
  [{ selected: true, removable: true }, 'border-app-primary bg-app-primary', 'onSolid'],
  [{ selected: true, tinted: true }, 'border-app-success bg-app-success', 'onSolid'],
  [{ removable: true, deal: true }, 'border-app-success bg-app-success-soft', 'success'],
  [{ deal: true }, 'border-app-danger bg-transparent', 'danger'],
  [{ tinted: true }, 'border-app-success bg-app-surface', 'success'],
  [{}, 'border-app-border bg-app-surface', 'success'],
])('a chip that is %j', (state, box, color) => {
  // Compares box and icon colour only; a change to `ink` passes unnoticed.
  expect(chipPaint({ tone: 'success', ...state })).toMatchObject({ box, color });
});
