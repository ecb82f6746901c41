/** The shape behind a face. */
export type MascotShape = 'circle' | 'square' | 'squircle';

type Point = [number, number];

/** Adding 0 turns a negative zero into a plain one. */
export const hundredths = (value: number) => Math.round(value * 100) / 100 + 0;

const at = (...points: Point[]) => points.map(([x, y]) => `${hundredths(x)} ${hundredths(y)}`).join(' ');
const radians = (degrees: number) => (degrees * Math.PI) / 180;

type Superellipse = { cx: number; cy: number; rx: number; ry: number; n?: number; rot?: number };

/** From a circle (n = 2) to nearly a rectangle (n above 5). */
export function superellipsePath({ cx, cy, rx, ry, n = 4, rot = 0 }: Superellipse) {
  const bulge = Math.min(1, (8 * 2 ** (-1 / n) - 4) / 3);
  const [kx, ky] = [rx * bulge, ry * bulge];
  const [cos, sin] = [Math.cos(radians(rot)), Math.sin(radians(rot))];
  const turned = (x: number, y: number): Point => [cx + x * cos - y * sin, cy + x * sin + y * cos];
  return [
    `M${at(turned(rx, 0))}`,
    `C${at(turned(rx, ky), turned(kx, ry), turned(0, ry))}`,
    `C${at(turned(-kx, ry), turned(-rx, ky), turned(-rx, 0))}`,
    `C${at(turned(-rx, -ky), turned(-kx, -ry), turned(0, -ry))}`,
    `C${at(turned(kx, -ry), turned(rx, -ky), turned(rx, 0))}`,
    'Z',
  ].join('');
}

type Polygon = { cx: number; cy: number; rx: number; ry: number; sides: number; round?: number; rot?: number };

/** A polygon that stands on its side, its corners rounded from 0 (sharp) to 1 (no straight edge left). */
export function polygonPath({ cx, cy, rx, ry, sides, round = 0.3, rot = 0 }: Polygon) {
  const cut = Math.min(1, Math.max(0, round)) / 2;
  const corners = Array.from({ length: sides }, (_, i): Point => {
    const angle = radians(rot - 90 + (360 * i) / sides);
    return [cx + rx * Math.cos(angle), cy + ry * Math.sin(angle)];
  });
  const corner = (i: number) => corners[(i + sides) % sides]!;
  const edge = (from: number, to: number): Point => {
    const [[x, y], [toX, toY]] = [corner(from), corner(to)];
    return [x + (toX - x) * cut, y + (toY - y) * cut];
  };
  const bends = corners.map((point, i) => {
    const straight = cut < 0.5 ? `L${at(edge(i + 1, i))}` : '';
    return `Q${at(point, edge(i, i + 1))}${straight}`;
  });
  return `M${at(edge(0, -1))}${bends.join('')}Z`;
}

type Blob = { cx: number; cy: number; rx: number; ry: number; radii: number[]; rot?: number };

/** A smooth closed curve through one point for each radius. */
export function blobPath({ cx, cy, rx, ry, radii, rot = 0 }: Blob) {
  const points = radii.map((radius, i): Point => {
    const angle = radians(rot + (360 * i) / radii.length);
    return [cx + rx * radius * Math.cos(angle), cy + ry * radius * Math.sin(angle)];
  });
  const point = (i: number) => points[(i + points.length) % points.length]!;
  const towards = (from: number, before: number, after: number): Point => {
    const [[x, y], [x0, y0], [x1, y1]] = [point(from), point(before), point(after)];
    return [x + (x1 - x0) / 6, y + (y1 - y0) / 6];
  };
  const curves = points.map((_, i) => `C${at(towards(i, i - 1, i + 1), towards(i + 1, i + 2, i), point(i + 1))}`);
  return `M${at(point(0))}${curves.join('')}Z`;
}

export function backgroundPath(shape: MascotShape) {
  if (shape === 'square') return 'M0 0H100V100H0Z';
  return superellipsePath({ cx: 50, cy: 50, rx: 50, ry: 50, n: shape === 'circle' ? 2 : 6 });
}
