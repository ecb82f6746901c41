import type { Curve } from '@/design/tokens/motion';

/** A fixed number from 0 to n - 1 for each key, so that similar animations don't run in step. */
export function staggerFor(key: string, n: number) {
  let hash = 0;
  for (const character of key) hash = (hash * 31 + character.charCodeAt(0)) % n;
  return hash;
}

/** One coordinate of a cubic Bézier curve from 0 to 1. */
function bezierAt(p1: number, p2: number, t: number) {
  return 3 * p1 * t * (1 - t) ** 2 + 3 * p2 * t ** 2 * (1 - t) + t ** 3;
}

/** A curve of the motion tokens as an easing function. */
export function cubicBezier([x1, y1, x2, y2]: Curve) {
  return (t: number) => {
    if (t <= 0 || t >= 1) return t;
    let low = 0;
    let high = 1;
    for (let step = 0; step < 24; step++) {
      const middle = (low + high) / 2;
      if (bezierAt(x1, x2, middle) < t) low = middle;
      else high = middle;
    }
    return bezierAt(y1, y2, (low + high) / 2);
  };
}
