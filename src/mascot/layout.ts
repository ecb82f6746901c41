import { BODY_SHAPES, type BodyFrame, type Ellipse, type Petal } from '@/mascot/bodies';
import { superellipsePath } from '@/mascot/outlines';
import type { TraitReader } from '@/mascot/traits';

export type EyeFrame = { cx: number; cy: number; rx: number; ry: number; rot: number };
export type Eye = EyeFrame & { n: number };

/** Left or right eye. */
export type Side = -1 | 1;

export type FaceLayout = {
  shape: string;
  petals: Petal[];
  /** Outlines that lie behind the body, in its colour. */
  extra: string[];
  body: string;
  /** Left, then right. */
  eyes: [Eye, Eye];
};

const STEEPEST_LEAN = 12;

/** How far towards the edge of the face area the eyes may reach. */
const FARTHEST = 0.9;

/** The geometry of a face in a square of 100 by 100. */
export function layoutFace(traits: TraitReader): FaceLayout {
  const kind = traits.raw('shape');
  const shape = BODY_SHAPES.find(({ below }) => kind < below)!;
  const frame = bodyFrame(traits, shape.core);
  const body = { ...frame, ...shape.body?.(traits, frame) };
  return {
    shape: shape.name,
    petals: [],
    extra: [],
    ...shape.decorate?.(traits, body),
    body: shape.path?.(traits, body) ?? superellipsePath(body),
    eyes: layEyes(traits, body.rx, shape.face?.(body) ?? body),
  };
}

function bodyFrame(traits: TraitReader, core: number): BodyFrame {
  const rx = traits.num('body.r', 31, 38) * core;
  return {
    cx: 50 + traits.jitter('body.x', 1.5),
    cy: 50 + traits.jitter('body.y', 1.5),
    rx,
    ry: rx * traits.num('body.ratio', 0.92, 1.08),
    n: traits.num('body.n', 1.9, 2.5),
    rot: 0,
    radii: Array.from({ length: traits.int('body.pts', 6, 8) }, (_, i) => 1 + traits.jitter(`body.r${i}`, 0.16)),
  };
}

/** Places the eyes by chance, then shrinks them towards the middle until both lie well inside the face area. */
function layEyes(traits: TraitReader, bodyWidth: number, face: Ellipse): [Eye, Eye] {
  const width = traits.num('eye.rx', 0.075, 0.105) * bodyWidth;
  const height = width * traits.num('eye.ratio', 1.9, 3.2);
  const scale = traits.num('eye.scale', 0.78, 1.24);
  const stretch = traits.num('eye.stretch', 0.85, 1.18);
  const gap = traits.num('eye.gap', 0.1, 0.24) * bodyWidth;

  const widest = width * Math.max(1, scale);
  const highest = height * Math.max(1, scale * stretch);
  const apart = widest + 0.03 * bodyWidth + gap;

  const gazeX = traits.jitter('gaze.x', 0.09) * face.rx;
  const gazeY = traits.num('gaze.y', -0.2, 0.08) * face.ry;
  const drop = traits.jitter('eye.dy', 0.04) * face.ry;

  const eyeRadius = Math.hypot(widest, highest);
  const reach = Math.hypot(
    (Math.abs(gazeX) + apart + eyeRadius) / face.rx,
    (Math.abs(gazeY) + Math.abs(drop) + eyeRadius) / face.ry,
  );
  const fit = reach > FARTHEST ? FARTHEST / reach : 1;

  // Leaning eyes must not touch.
  const steepest = Math.min(STEEPEST_LEAN, (Math.asin(Math.min(1, gap / highest)) * 180) / Math.PI);
  const lean = traits.num('eye.lean', -1, 1) * steepest;
  const otherLean = lean + traits.jitter('eye.lean2', 3.5);

  const cx = face.cx + gazeX * fit;
  const cy = face.cy + gazeY * fit;
  const n = traits.num('eye.n', 3.5, 6);
  return [
    { cx: cx - apart * fit, cy, rx: width * fit, ry: height * fit, rot: lean, n },
    {
      cx: cx + apart * fit,
      cy: cy + drop * fit,
      rx: width * fit * scale,
      ry: height * fit * scale * stretch,
      rot: Math.min(STEEPEST_LEAN, Math.max(-STEEPEST_LEAN, otherLean)),
      n,
    },
  ];
}
