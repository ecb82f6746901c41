/** Scales of a heart that has become a favourite; the first is taken at once. */
export const HEART_BEAT = [0.3, 1.35, 0.9, 1] as const;
const HEART_SPARKS = 10;
export const SPARK_REACH = 32;

/** The directions of the sparks, in radians. */
export const sparkTurns = () => Array.from({ length: HEART_SPARKS }, (_, i) => (i / HEART_SPARKS) * 2 * Math.PI);
