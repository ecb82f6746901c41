export type PreviewBox = { x: number; y: number; width: number; height: number };

/** In the coordinates of the camera's view. */
export type DetectedFace = {
  bounds: PreviewBox;
  yawAngle?: number;
  rollAngle?: number;
  pitchAngle?: number;
  leftEyeOpenProbability?: number;
  rightEyeOpenProbability?: number;
  trackingId?: number;
};

export type LivenessState = {
  phase: 'searching' | 'watching' | 'closed' | 'reopened';
  trackingId: number | null;
  watchingSince: number;
  reopenedAt: number;
  /** Where the face was when its eyes opened again. */
  anchor: PreviewBox | null;
  lastSeen: number;
};

export type FaceCue = 'find' | 'light' | 'alone' | 'fit' | 'closer' | 'straight' | 'blink' | 'slowly' | 'hold';
type LivenessStep = { state: LivenessState; cue: FaceCue; shoot: boolean };

const OVAL_WIDTH = 0.72;
const OVAL_RATIO = 1.3;
const LOST_AFTER_MS = 400;
const LIGHT_AFTER_MS = 4000;
const SLOWLY_AFTER_MS = 10_000;
const SHOOT_AFTER_MS = 500;

// Shares of the oval's size.
const OFF_CENTRE = 0.2;
const SMALLEST = 0.5;
const LARGEST = 1.2;
const STILL = 0.08;

/** In degrees. */
const HEAD_LIMIT = 15;
const EYES = { open: 0.75, shut: 0.25 };

export const restingLiveness = (now: number): LivenessState => ({
  phase: 'searching',
  trackingId: null,
  watchingSince: now,
  reopenedAt: 0,
  anchor: null,
  lastSeen: now,
});

export function ovalIn(viewWidth: number, viewHeight: number): PreviewBox {
  const width = viewWidth * OVAL_WIDTH;
  const height = Math.min(width * OVAL_RATIO, viewHeight * OVAL_WIDTH);
  return { x: (viewWidth - width) / 2, y: (viewHeight - height) / 2, width, height };
}

/** Checks one camera frame. The photo is taken once a single face fills the oval, looks ahead, blinks and holds still. */
export function watchFace(state: LivenessState, faces: DetectedFace[], oval: PreviewBox, now: number): LivenessStep {
  const [face] = faces;
  const resting = restingLiveness(now);
  if (!face) {
    const gap = now - state.lastSeen;
    if (gap < LOST_AFTER_MS) return step(state, now);
    return {
      state: { ...resting, lastSeen: state.lastSeen },
      cue: gap < LIGHT_AFTER_MS ? 'find' : 'light',
      shoot: false,
    };
  }

  const fault = faces.length > 1 ? 'alone' : faultOf(face, oval);
  if (fault) return { state: resting, cue: fault, shoot: false };

  const eyes = eyesOf(face);
  const trackingId = face.trackingId ?? null;
  if (state.phase === 'searching' || trackingId !== state.trackingId)
    return {
      state: { ...resting, trackingId, phase: eyes === 'open' ? 'watching' : 'searching' },
      cue: 'blink',
      shoot: false,
    };

  const seen = { ...state, lastSeen: now };
  if (eyes === 'shut') return step({ ...seen, phase: 'closed' }, now);
  if (state.phase === 'closed' && eyes === 'open')
    return step({ ...seen, phase: 'reopened', reopenedAt: now, anchor: face.bounds }, now);
  if (state.phase !== 'reopened') return step(seen, now);

  const still =
    eyes === 'open' && state.anchor && Math.hypot(...offset(face.bounds, state.anchor)) / oval.width <= STILL;
  if (!still) return step({ ...seen, phase: 'watching', anchor: null }, now);
  return { state: seen, cue: 'hold', shoot: now - state.reopenedAt >= SHOOT_AFTER_MS };
}

function step(state: LivenessState, now: number): LivenessStep {
  const watching = now - state.watchingSince < SLOWLY_AFTER_MS ? 'blink' : 'slowly';
  const cues = { searching: 'find', watching, closed: 'blink', reopened: 'hold' } as const;
  return { state, cue: cues[state.phase], shoot: false };
}

function faultOf({ bounds, yawAngle, rollAngle, pitchAngle }: DetectedFace, oval: PreviewBox) {
  const size = bounds.width / oval.width;
  if (size < SMALLEST) return 'closer';
  const [across, down] = offset(bounds, oval);
  if (size > LARGEST || across / oval.width > OFF_CENTRE || down / oval.height > OFF_CENTRE) return 'fit';
  const ahead = [yawAngle, rollAngle, pitchAngle].every((angle) => Math.abs(angle ?? Infinity) <= HEAD_LIMIT);
  return ahead ? null : 'straight';
}

function eyesOf({ leftEyeOpenProbability: left = NaN, rightEyeOpenProbability: right = NaN }: DetectedFace) {
  if (Math.min(left, right) >= EYES.open) return 'open';
  return Math.max(left, right) <= EYES.shut ? 'shut' : 'unsure';
}

/** Distance between the centres, across and down. */
const offset = (one: PreviewBox, other: PreviewBox): [number, number] => [
  Math.abs(one.x + one.width / 2 - other.x - other.width / 2),
  Math.abs(one.y + one.height / 2 - other.y - other.height / 2),
];
