import { layoutFace, type EyeFrame, type FaceLayout } from '@/mascot/layout';
import { tintWith, type Expression } from '@/mascot/moods';
import { backgroundPath, hundredths, superellipsePath, type MascotShape } from '@/mascot/outlines';
import { facePalette, type FacePalette } from '@/mascot/palette';
import { bakePose, bends, NEUTRAL_POSE, type Pose } from '@/mascot/pose';
import { traitReader, type TraitOverrides } from '@/mascot/traits';

export type FaceOptions = {
  /** Treats " Ana" and "ana" as the same seed. True by default. */
  normalize?: boolean;
  traits?: TraitOverrides;
  /** In degrees. */
  hue?: number;
  /** From 0 to 1. */
  tone?: number;
  /** Corrects colours with too little contrast. True by default. */
  contrast?: boolean;
  palette?: Partial<FacePalette>;
  background?: MascotShape | false;
  expression?: Expression;
};

/** One shape of a drawing; later ones cover earlier ones. */
export type FaceMark = { fill: string } & (
  | { kind: 'circle'; cx: number; cy: number; r: number }
  | { kind: 'path'; d: string }
);

export type FaceMarks = {
  /** The background, if any. */
  bg: FaceMark | null;
  /** The SVG transform of everything but the background. Empty if nothing moves. */
  transform: string;
  marks: FaceMark[];
};

export type PosedFace = {
  bg: FaceMark | null;
  /** Everything but the eyes. */
  marks: FaceMark[];
  /** The outlines of the eyes before any pose: left, then right. */
  eyes: [string, string];
  eyeFrames: [EyeFrame, EyeFrame];
  pose: Pose;
  /** Whether the expression changes the face. */
  expr: boolean;
  fill: Pick<FacePalette, 'head' | 'eye'>;
};

/** A still face, with the expression applied to it. */
export function _marks(seed: string, options: FaceOptions = {}): FaceMarks {
  const { bg, layout, pose, fill } = build(seed, options);
  const { eyes, wrap } = bakePose(layout.eyes, pose);
  const eyeMarks = eyes.map((one) => path(superellipsePath(one), fill.eye));
  return { bg, transform: wrap, marks: [...bodyMarks(layout, fill.head), ...eyeMarks] };
}

/** A face for animations: its eyes are drawn without the pose, which a transform adds. */
export function _posed(seed: string, options: FaceOptions = {}): PosedFace {
  const { bg, layout, pose, fill } = build(seed, options);
  const [left, right] = layout.eyes;
  return {
    bg,
    marks: bodyMarks(layout, fill.head),
    eyes: [superellipsePath(left), superellipsePath(right)],
    eyeFrames: layout.eyes,
    pose,
    expr: bends(pose) || !!options.expression?.tint,
    fill,
  };
}

function build(seed: string, { background, expression, ...options }: FaceOptions) {
  const traits = traitReader(seed, options);
  const palette = {
    ...facePalette(
      options.hue ?? traits.num('hue', 0, 360),
      options.contrast ?? true,
      options.tone ?? traits.raw('tone'),
    ),
    ...options.palette,
  };
  const { pose, tint } = expression ?? { pose: NEUTRAL_POSE };
  const { bg, head, eye } = tint ? tintWith(palette, pose, tint) : palette;
  return {
    bg: background ? path(backgroundPath(background), bg) : null,
    layout: layoutFace(traits),
    pose,
    fill: { head, eye },
  };
}

const path = (d: string, fill: string): FaceMark => ({ kind: 'path', d, fill });

const bodyMarks = ({ petals, extra, body }: FaceLayout, fill: string): FaceMark[] => [
  ...petals.map(({ cx, cy, r }) => ({
    kind: 'circle' as const,
    cx: hundredths(cx),
    cy: hundredths(cy),
    r: hundredths(r),
    fill,
  })),
  ...[...extra, body].map((d) => path(d, fill)),
];
