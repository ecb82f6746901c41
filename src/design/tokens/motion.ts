export type Curve = readonly [x1: number, y1: number, x2: number, y2: number];

const enter: Curve = [0.2, 0, 0, 1];
const leave: Curve = [0.3, 0, 1, 1];
const inOut: Curve = [0.4, 0, 0.2, 1];
const linear: Curve = [0, 0, 1, 1];
const wheel: Curve = [0.12, 0.8, 0.16, 1];

/** Times in milliseconds, offsets in layout units. */
export const motion = {
  duration: { fast: 120, base: 200, slow: 320, ambient: 1800 },
  curve: enter,
  curveOut: leave,
  curveInOut: inOut,
  curveLinear: linear,
  easing: bezierCss(enter),
  easingInOut: bezierCss(inOut),
  /** How long things stay; `hold` is the longest press that still counts as a tap. */
  dwell: {
    notice: 7000,
    toast: 4000,
    banner: 7000,
    accent: 6500,
    rail: 4000,
    rotate: 3000,
    baton: 1500,
    hold: 500,
    hover: 180,
  },
  /** The prize wheel. */
  spin: { duration: 4800, curve: wheel, snap: 520 },
  spring: {
    snappy: { damping: 22, stiffness: 340, mass: 0.8 },
    firm: { damping: 34, stiffness: 340, mass: 0.85 },
    gentle: { damping: 20, stiffness: 190, mass: 1 },
    bouncy: { damping: 12, stiffness: 260, mass: 0.9 },
  },
  /** The scale or opacity of elements that are pressed, attract attention, are dimmed, or pop in. */
  press: 0.96,
  grow: 1.06,
  dim: 0.55,
  pop: 0.6,
  enter: { rise: 28, scale: 0.94 },
  shift: { bob: 2, hop: 4, drift: 6, lift: 6, rise: 12, swap: 16 },
  burst: { from: 0.4, to: 1.25 },
  halo: { scale: 2.4, opacity: 0.45 },
  /** Delay between successive items of one animated group. */
  stagger: 90,
};

export type Durations = typeof motion.duration;

export function bezierCss(points: Curve) {
  return `cubic-bezier(${points.join(', ')})`;
}

/** A spring as a timed curve, for style sheets, which know no springs. */
export function springCurve(name: keyof typeof motion.spring) {
  const { damping, stiffness, mass } = motion.spring[name];
  const step = 1 / 240;
  const samples = [0];
  let place = 0;
  let speed = 0;
  let time = 0;
  while (time < 4) {
    speed += ((-stiffness * (place - 1) - damping * speed) / mass) * step;
    place += speed * step;
    time += step;
    samples.push(place);
    if (Math.abs(place - 1) < 0.001 && Math.abs(speed) < 0.001) break;
  }
  const points = Array.from({ length: 32 }, (_, i) => samples[Math.round((i / 32) * (samples.length - 1))]!);
  return {
    easing: `linear(${[...points, 1].map((point) => point.toFixed(3)).join(',')})`,
    duration: Math.round(time * 1000),
  };
}
