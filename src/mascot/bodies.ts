/*
 * Describes the kinds of bodies as a table, where each row can adjust the body's frame, outline
 * it, add shapes behind it and mark out the area for the eyes. Variation comes from named traits,
 * so the same trait values give the same body. Petals and extra paths are filled with the colour
 * of the body and drawn before it, so overlapping parts merge into one silhouette.
 */
import { blobPath, hundredths, polygonPath } from '@/mascot/outlines';
import type { TraitReader } from '@/mascot/traits';

export type Ellipse = { cx: number; cy: number; rx: number; ry: number };

export type BodyFrame = Ellipse & {
  /** How square it is: 2 is an ellipse. */
  n: number;
  rot: number;
  /** Factors around 1, one for each point of a blob. */
  radii: number[];
};

export type Petal = { cx: number; cy: number; r: number };

/** Shapes behind the body, in its colour. */
type Decoration = { petals?: Petal[]; extra?: string[] };

type BodyShape = {
  name: string;
  /** A face takes the first kind whose bound its trait is below. */
  below: number;
  core: number;
  /**
   * Returns just the fields to change; it can scale what it is given, as the capsule does with
   * `ry`.
   */
  body?: (traits: TraitReader, body: BodyFrame) => Partial<BodyFrame>;
  /** The area that the eyes have to fit in. By default the whole body. */
  face?: (body: BodyFrame) => Ellipse;
  decorate?: (traits: TraitReader, body: BodyFrame) => Decoration;
  path?: (traits: TraitReader, body: BodyFrame) => string;
};

const times = <T>(count: number, make: (i: number) => T) => Array.from({ length: count }, (_, i) => make(i));

/**
 * Scales the body's half-axes and moves the centre down by a share of `ry`. It ignores the
 * rotation and the radii.
 */
const within = ({ cx, cy, rx, ry }: BodyFrame, width: number, height = width, down = 0) => ({
  cx,
  cy: cy + down * ry,
  rx: rx * width,
  ry: ry * height,
});

/**
 * Goes by the smallest radius, so that the eyes also fit where a blob is dented: with a smallest
 * factor of 0.9 the area is 0.855 of the body.
 */
const innerFace = (body: BodyFrame) => within(body, 0.95 * Math.min(...body.radii));

const blob = (_: TraitReader, body: BodyFrame) => blobPath(body);

const polygon = (sides: number) => (traits: TraitReader, body: BodyFrame) =>
  polygonPath({ ...body, sides, round: traits.num('poly.round', 0.24, 0.5) });

/**
 * Rows must stay sorted by `below`, and the last must be 1 to catch the rest. The gap to the row
 * before is the share of a kind: a trait of 0.5 passes 0.22 and 0.48 and takes "boxy", which
 * covers 0.12 of the range.
 */
export const BODY_SHAPES: BodyShape[] = [
  { name: 'round', below: 0.22, core: 1 },
  { name: 'organic', below: 0.48, core: 0.98, face: innerFace, path: blob },
  {
    name: 'boxy',
    below: 0.6,
    core: 0.86,
    body: (traits) => ({ n: traits.num('body.n', 3.4, 6), rot: traits.num('body.rot', -20, 20) }),
  },
  {
    name: 'capsule',
    below: 0.7,
    core: 1.02,
    body: (traits, { ry }) => ({ ry: ry * traits.num('capsule.squat', 0.55, 0.68) }),
    face: (body) => within(body, 0.94),
    // The round ends are two circles as high as the body. With `rx` 30 and `ry` 18 they lie 12 to
    // either side of the centre, so the total width stays 60. The path only fills the rectangle
    // between their centres, which relies on `ry` being below `rx`.
    decorate: (_, { cx, cy, rx, ry }) => ({
      petals: [cx - (rx - ry), cx + (rx - ry)].map((x) => ({ cx: x, cy, r: ry })),
    }),
    path: (_, { cx, cy, rx, ry }) => {
      const [left, right] = [cx - (rx - ry), cx + (rx - ry)].map(hundredths);
      const [top, bottom] = [cy - ry, cy + ry].map(hundredths);
      return `M${left} ${top}H${right}V${bottom}H${left}Z`;
    },
  },
  {
    name: 'nub',
    below: 0.79,
    core: 0.88,
    // The nubs are centred just inside the edge. Even the smallest reaches 0.88 + 0.24 = 1.12
    // times `rx`, so it sticks out.
    decorate: (traits, { cx, cy, rx }) => ({
      petals: times(traits.int('nub.n', 1, 2), (i) => {
        const angle = traits.num(`nub.a${i}`, 0, 2 * Math.PI);
        return {
          cx: cx + Math.cos(angle) * rx * 0.88,
          cy: cy + Math.sin(angle) * rx * 0.88,
          r: rx * traits.num(`nub.r${i}`, 0.24, 0.4),
        };
      }),
    }),
  },
  {
    name: 'cloud',
    below: 0.86,
    core: 0.78,
    face: innerFace,
    decorate: (traits, { cx, cy, rx }) => {
      const count = traits.int('cloud.n', 4, 6);
      return {
        petals: times(count, (i) => {
          // Spreads the puffs over the upper half, since y grows downwards and these sines are
          // negative. The added 0.5 keeps them off the ends: four puffs lie at 202.5, 247.5, 292.5
          // and 337.5 degrees.
          const angle = Math.PI + (Math.PI * (i + 0.5)) / count;
          return {
            cx: cx + Math.cos(angle) * rx * 0.8,
            cy: cy + Math.sin(angle) * rx * 0.5,
            r: rx * traits.num(`cloud.r${i}`, 0.44, 0.62),
          };
        }),
      };
    },
    path: blob,
  },
  {
    name: 'droplet',
    below: 0.915,
    core: 0.78,
    // Lowers the round part to make room for the tip above it.
    body: (_, { cy, ry }) => ({ cy: cy + 0.22 * ry, n: 2 }),
    face: (body) => within(body, 0.88, 0.88, 0.05),
    decorate: (traits, body) => ({ extra: [dropletTip(traits.num('droplet.tip', 1.4, 1.65), body)] }),
  },
  {
    name: 'hexagon',
    below: 0.95,
    core: 1.05,
    body: (traits) => ({ rot: traits.num('body.rot', -12, 12) }),
    face: (body) => within(body, 0.84),
    path: polygon(6),
  },
  {
    name: 'sun',
    below: 0.98,
    core: 0.7,
    decorate: (traits, { cx, cy, rx }) => {
      const count = traits.int('sun.n', 6, 9);
      // Distance and radius are read once for all rays, so the sun stays regular; only its
      // starting angle turns it.
      const distance = rx * traits.num('sun.dist', 1, 1.08);
      const r = rx * traits.num('sun.r', 0.2, 0.26);
      const start = traits.num('sun.rot', 0, 2 * Math.PI);
      return {
        petals: times(count, (i) => {
          const angle = start + (2 * Math.PI * i) / count;
          return { cx: cx + Math.cos(angle) * distance, cy: cy + Math.sin(angle) * distance, r };
        }),
      };
    },
  },
  {
    name: 'triangle',
    below: 1,
    core: 1.15,
    body: (traits) => ({ rot: traits.num('body.rot', -5, 5) }),
    // A low, flat area: for half-axes of 30 it is 16.2 by 10.8, with its centre 3 further down.
    face: (body) => within(body, 0.54, 0.36, 0.1),
    path: polygon(3),
  },
];

/** Rises from where the tangents from its apex touch the body, which lies `height` half-heights below. */
function dropletTip(height: number, { cx, cy, rx, ry }: BodyFrame) {
  // `height` must be above 1, or the apex lies within the body and has no tangents. With a height
  // of 1.5, half-axes of 30 and a centre at y 50, the tangents touch 22.36 to either side at y 30,
  // and the apex is at y 5.
  const half = rx * Math.sqrt(1 - 1 / height ** 2);
  const base = cy - ry / height;
  const apex = cy - height * ry;
  // The straight sides stop at 86% of the way up, where 14% of the half-width is left, so these
  // points lie on the tangents. The curve from there rounds the tip.
  const shoulder = base + 0.86 * (apex - base);
  const [left, leftIn, middle, rightIn, right] = [-half, -0.14 * half, 0, 0.14 * half, half].map((x) =>
    hundredths(cx + x),
  );
  const [low, high, top] = [base, shoulder, apex].map(hundredths);
  return `M${left} ${low}L${leftIn} ${high}Q${middle} ${top} ${rightIn} ${high}L${right} ${low}Z`;
}
