import { contrastRatio, ensureContrast, hexToOklch, mixOklab, oklchToHex, type Oklch } from '@/mascot/colors';
import { NEAR_BLACK, type FacePalette } from '@/mascot/palette';
import { NEUTRAL_POSE, type Pose } from '@/mascot/pose';

/** The colour a mood pulls a face towards: its hue, its lightness and how far to go there, its least chroma. */
type TintTarget = { h: number; l: number; pull: number; c: number };

export type Expression = { pose: Pose; tint?: TintTarget };

/** The seed of a face for somebody who has none of their own. */
export const GUEST_SEED = 'guest';

/** The seed of the shopping assistant's face, and its size on the assistant's button. */
export const HELPER_SEED = 'ja';
export const HELPER_FACE = 48;

const bent = (pose: Partial<Pose>, tint?: TintTarget): Expression => ({
  pose: { ...NEUTRAL_POSE, lock: 1, ...pose },
  tint,
});

export const EXPRESSIONS = {
  idle: { pose: NEUTRAL_POSE } as Expression,
  happy: bent({ esx: 1.72, esy: 0.3, tilt: 8, edy: -1.5, edx: 1.5, esx2: 0.08, esy2: 0.05, tilt2: -16, bdy: -2.2 }),
  sad: bent({ esx: 0.6, esy: 0.56, tilt: 26, edy: 3.6, edx: 1.9, esx2: -0.05, esy2: -0.07, tilt2: -7, bdy: 2.6 }),
  mad: bent(
    { esx: 1.85, esy: 0.26, tilt: -33, edy: 0.4, edx: 0.6, esy2: -0.03, tilt2: 5, heat: 0.62, shake: 0.55, bdy: 0.8 },
    { h: 27, l: 0.58, pull: 0.6, c: 0.18 },
  ),
  surprised: bent({ esx: 1.34, esy: 1.2, tilt: -6, edy: -1.05, edx: 0.5, esx2: 0.05, esy2: 0.07, tilt2: 3, bdy: -1.4 }),
  wink: bent({ esx: 1.32, esy: 0.76, tilt: 5, edy: -0.6, edx: 0.8, esx2: 0.26, esy2: -0.56, tilt2: -11, bdy: -1.1 }),
  sleepy: bent({ esx: 1.14, esy: 0.22, edy: 2.4, edx: 0.3, esx2: -0.04, esy2: 0.03, tilt2: 4, bdy: 1.2 }),
  smug: bent({ esx: 1.3, esy: 0.42, tilt: 18, edy: -0.5, edx: 0.5, esx2: 0.06, esy2: -0.06, tilt2: -36, bdy: -1 }),
  unsure: bent({ esx: 0.95, esy: 1.02, tilt: 4, edy: -0.2, edx: 0.3, esx2: 0.24, esy2: -0.44, tilt2: -18 }),
  scared: bent({
    esx: 0.78,
    esy: 0.96,
    tilt: -12,
    edy: -1.5,
    edx: -0.8,
    esx2: -0.04,
    esy2: 0.05,
    tilt2: 4,
    shake: 0.35,
    bdy: -0.6,
  }),
  love: bent(
    { esx: 0.86, esy: 1.28, tilt: -14, edy: -0.5, edx: -0.35, esx2: 0.05, esy2: 0.06, tilt2: 6, heat: 0.6, bdy: -1.6 },
    { h: 358, l: 0.72, pull: 0.55, c: 0.16 },
  ),
  shy: bent(
    { esx: 0.62, esy: 0.5, tilt: 10, edy: 1.4, edx: -0.2, esx2: -0.05, esy2: -0.04, tilt2: -8, heat: 0.55, bdy: 0.9 },
    { h: 12, l: 0.84, pull: 0.4, c: 0.1 },
  ),
  sick: bent(
    {
      esx: 1.25,
      esy: 0.34,
      tilt: 20,
      edy: 1.8,
      edx: 0.8,
      esx2: 0.05,
      esy2: -0.05,
      tilt2: -6,
      heat: 0.6,
      shake: 0.18,
      bdy: 1.4,
    },
    { h: 142, l: 0.66, pull: 0.6, c: 0.13 },
  ),
  thinking: bent({
    esx: 1.15,
    esy: 0.62,
    edy: 4.2,
    edx: 0.4,
    esx2: 0.02,
    esy2: 0.06,
    edy2: -8.4,
    rock: 0.8,
    bdy: -0.4,
  }),
};

const { idle, happy, sad, surprised, love, thinking, unsure, sleepy, wink } = EXPRESSIONS;

/** The moods a mascot can be in. */
export const MOODS = { idle, happy, sad, surprised, love, thinking, unsure, sleepy, wink };

export type MascotMood = keyof typeof MOODS;

/** The least contrast between eyes and head, at full tint and on the way there. */
const EYE_CONTRAST = 4.55;

/** Tints a palette by the pose's `heat`. The background stays as it is. */
export function tintWith(palette: FacePalette, { heat }: Pose, target: TintTarget): FacePalette {
  const { l, c } = hexToOklch(palette.head);
  const hot = { l: l + (target.l - l) * target.pull, c: Math.max(c, target.c), h: target.h };
  const head = ensureContrast(hot, NEAR_BLACK, 1.5);
  const hotHead = oklchToHex(head);
  const hotEye = clearEye(palette, head, hotHead);
  return {
    ...palette,
    head: mixOklab(palette.head, hotHead, heat),
    eye: mixOklab(palette.eye, hotEye, heat),
  };
}

/** The eye of a fully tinted face, so that the eyes stay clear at any heat. */
function clearEye(palette: FacePalette, head: Oklch, hotHead: string) {
  let eye = ensureContrast(hexToOklch(palette.eye), head, EYE_CONTRAST);
  const step = eye.l >= head.l ? 0.02 : -0.02;
  for (let taken = 0; taken < 40 && leastContrast(palette, oklchToHex(eye), hotHead) < EYE_CONTRAST; taken++) {
    const l = Math.min(1, Math.max(0, eye.l + step));
    if (l === eye.l) break;
    eye = { ...eye, l };
  }
  return oklchToHex(eye);
}

function leastContrast(palette: FacePalette, hotEye: string, hotHead: string) {
  const tenths = Array.from({ length: 11 }, (_, k) => k / 10);
  return Math.min(
    ...tenths.map((heat) =>
      contrastRatio(hexToOklch(mixOklab(palette.eye, hotEye, heat)), hexToOklch(mixOklab(palette.head, hotHead, heat))),
    ),
  );
}
