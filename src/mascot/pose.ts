import type { Eye, EyeFrame, Side } from '@/mascot/layout';

/** How a mood bends a face. Lengths are in hundredths of the face's square, angles in degrees, down is positive. */
export type Pose = {
  /** Width and height of both eyes, as factors. */
  esx: number;
  esy: number;
  /** Turn of the eyes, mirrored. */
  tilt: number;
  edy: number;
  /** How far the eyes move apart, each. */
  edx: number;
  /** Added for the right eye alone: width, height, turn, and its way down. */
  esx2: number;
  esy2: number;
  tilt2: number;
  edy2: number;
  /** The share of the eyes' own lean that is taken away. */
  lock: number;
  /** The share of the mood's tint. */
  heat: number;
  /** How strongly an animated face trembles. */
  shake: number;
  /** The share of `edy2` that an animated face moves from one eye to the other. */
  rock: number;
  /** The way down of the whole face. */
  bdy: number;
};

export const NEUTRAL_POSE: Pose = {
  esx: 1,
  esy: 1,
  tilt: 0,
  edy: 0,
  edx: 0,
  esx2: 0,
  esy2: 0,
  tilt2: 0,
  edy2: 0,
  lock: 0,
  heat: 0,
  shake: 0,
  rock: 0,
  bdy: 0,
};

const FIELDS = Object.keys(NEUTRAL_POSE) as (keyof Pose)[];

/** Adding 0 turns a negative zero into a plain one. */
const thousandths = (value: number) => Math.round(value * 1000) / 1000 + 0;

const call = (name: string, ...values: number[]) => `${name}(${values.map(thousandths).join(' ')})`;

/** Whether the pose changes the shape of a face. Its tint doesn't count. */
export const bends = (pose: Pose) => FIELDS.some((field) => field !== 'heat' && pose[field] !== NEUTRAL_POSE[field]);

export function lerpPose(from: Pose | undefined, to: Pose | undefined, share: number) {
  const [start, end] = [from ?? NEUTRAL_POSE, to ?? NEUTRAL_POSE];
  return Object.fromEntries(FIELDS.map((field) => [field, start[field] * (1 - share) + end[field] * share])) as Pose;
}

/** Where a pose puts an eye, and how much wider and higher it makes it. */
export function poseEye(eye: EyeFrame, side: Side, pose: Pose) {
  const right = side === 1 ? 1 : 0;
  return {
    cx: eye.cx + pose.edx * side,
    cy: eye.cy + pose.edy + right * pose.edy2,
    width: pose.esx + right * pose.esx2,
    height: pose.esy + right * pose.esy2,
    rot: eye.rot * (1 - pose.lock) + (pose.tilt + right * pose.tilt2) * side,
  };
}

const lowered = (pose: Pose) => call('translate', 0, pose.bdy);

/** The eyes of a still face in their pose, and the transform of all that moves with them. */
export function bakePose([left, right]: [Eye, Eye], pose: Pose) {
  const bake = (eye: Eye, side: Side): Eye => {
    const { cx, cy, width, height, rot } = poseEye(eye, side, pose);
    return { cx, cy, rx: eye.rx * width, ry: eye.ry * height, rot, n: eye.n };
  };
  return { eyes: [bake(left, -1), bake(right, 1)] as [Eye, Eye], wrap: pose.bdy === 0 ? '' : lowered(pose) };
}

/** The transforms that take eyes drawn without a pose to where `bakePose` would draw them. */
export function poseTransforms([left, right]: readonly [EyeFrame, EyeFrame], pose: Pose) {
  const transform = (eye: EyeFrame, side: Side) => {
    const { cx, cy, width, height, rot } = poseEye(eye, side, pose);
    return [
      call('translate', cx, cy),
      call('rotate', rot),
      call('scale', width, height),
      call('rotate', -eye.rot),
      call('translate', -eye.cx, -eye.cy),
    ].join(' ');
  };
  return { eyes: [transform(left, -1), transform(right, 1)] as [string, string], wrap: lowered(pose) };
}
