export const CONFETTI_PIECES = 48;
/** A multiple of the ambient duration. */
export const CONFETTI_FALL = 1.6;
const DELAY = 0.4;
/** The range of the spin in degrees, and of the drift as a share of the width. */
const SPIN = 1440;
const DRIFT = 0.3;

/** Pieces that begin to fall within a part of `span` ms. */
export function scatterConfetti(count: number, span: number) {
  return Array.from({ length: count }, (_, i) => ({
    /** Share of the width at which it starts. */
    left: Math.random(),
    delay: Math.random() * span * DELAY,
    spin: (Math.random() - 0.5) * SPIN,
    drift: (Math.random() - 0.5) * DRIFT,
    /** Long and narrow. */
    streamer: i % 3 === 0,
    /** The index of its colour. */
    tone: i,
  }));
}
