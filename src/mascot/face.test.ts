/*
 * Pins the exact drawing of a few seeds, so that a change to traits, colours or outlines that
 * would alter existing faces shows up. Other tests check the pose transforms, and the last one
 * goes through many seeds to check the contrast of the eyes and the variety of bodies.
 */
import { contrastRatio, hexToOklch } from '@/mascot/colors';
import { _marks, _posed } from '@/mascot/face';
import { layoutFace } from '@/mascot/layout';
import { EXPRESSIONS } from '@/mascot/moods';
import { backgroundPath, blobPath, polygonPath } from '@/mascot/outlines';
import { poseTransforms } from '@/mascot/pose';
import { traitReader } from '@/mascot/traits';

const CIRCLE =
  'M100 50C100 77.61 77.61 100 50 100C22.39 100 0 77.61 0 50C0 22.39 22.39 0 50 0C77.61 0 100 22.39 100 50Z';

const ROUND = { cx: 50, cy: 50, rx: 30, ry: 30 };

/**
 * Picks background, head and eye: the eyes are drawn last, and the first mark has the colour of
 * the head whether it is a petal or the body.
 */
const colors = (seed: string, options = {}) => {
  const { bg, marks } = _marks(seed, { background: 'circle', ...options });
  return [bg?.fill, marks[0]?.fill, marks.at(-1)?.fill];
};

// The three marks are the body and two eyes, so this seed has no petals. The empty transform shows
// that nothing moves without an expression.
test('a whole face', () => {
  const { bg, transform, marks } = _marks('guest', { background: 'circle' });
  expect(bg).toEqual({ kind: 'path', d: CIRCLE, fill: '#f9f1f4' });
  expect(transform).toBe('');
  expect(marks).toHaveLength(3);
  expect(marks[0]).toEqual({
    kind: 'path',
    d: 'M87.79 48.63C87.79 70.54 73.1 85.09 50.98 85.09C28.85 85.09 14.16 70.54 14.16 48.63C14.16 26.72 28.85 12.17 50.98 12.17C73.1 12.17 87.79 26.72 87.79 48.63Z',
    fill: '#ffbede',
  });
});

// The two last rows share background and eye colour: replacing the head in `palette` doesn't
// recompute the others, and the tint of `mad` changes just the head here.
test.each([
  ['ja', {}, ['#f8f2ed', '#e1943f', '#150e06']],
  ['Ñandú', {}, [expect.any(String), '#273b48', '#eef6fd']],
  ['', {}, [expect.any(String), '#e9d0d6', expect.any(String)]],
  ['', { contrast: false }, [expect.any(String), '#efd7dc', expect.any(String)]],
  ['guest', { palette: { head: '#123456' } }, ['#f9f1f4', '#123456', '#160c11']],
  ['guest', { expression: EXPRESSIONS.mad }, ['#f9f1f4', '#fd8b8f', '#160c11']],
])('colours of %j with %j', (seed, options, expected) => {
  expect(colors(seed, options)).toEqual(expected);
});

test.each([
  ['squircle', backgroundPath('squircle'), 'M100 50C100 100 100 100 50 100C0 100 0 100 0 50C0 0 0 0 50 0C100 0'],
  ['blob', blobPath({ ...ROUND, radii: [1, 1, 1, 1, 1, 1] }), 'M80 50C80 58.66 72.5 71.65 65 75.98C'],
  ['hexagon', polygonPath({ ...ROUND, sides: 6 }), 'M46.1 22.25Q50 20 53.9 22.25L72.08 32.75Q'],
])('the outline of a %s', (_, outline, start) => {
  // Compares only the start of each path, enough to pin the first point and the curves that follow
  // it.
  expect(outline.slice(0, start.length)).toBe(start);
});

test('a pose moves the eyes of a living face', () => {
  // `_posed` leaves the eyes at rest, so the whole expression has to appear in the transforms: the
  // first eye moves by -1.5 both ways, from 39.538 and 44.835 to 38.038 and 43.335.
  const { eyeFrames, pose } = _posed('guest', { expression: EXPRESSIONS.happy });
  const { eyes, wrap } = poseTransforms(eyeFrames, pose);
  expect(eyes[0]).toBe('translate(38.038 43.335) rotate(-8) scale(1.72 0.3) rotate(3.333) translate(-39.538 -44.835)');
  expect(eyes[1]).toContain('scale(1.8 0.35)');
  expect(wrap).toBe('translate(0 -2.2)');
});

test('only an expression that shows counts as one', () => {
  const { idle, love } = EXPRESSIONS;
  // `idle` is an expression too, but gives false like none at all, since it neither bends the pose
  // nor tints.
  expect([undefined, idle, love].map((expression) => _posed('ja', { expression }).expr)).toEqual([false, false, true]);
});

test('every seed gives clear eyes, and all kinds of bodies occur', () => {
  // Enough seeds for the rare kinds: a triangle takes 0.02 of the range, about 8 of 400 if the
  // trait spreads evenly.
  const seeds = Array.from({ length: 400 }, (_, i) => `${i}`);
  const kinds = new Set(seeds.map((seed) => layoutFace(traitReader(seed)).shape));
  // One for each row of BODY_SHAPES, so a new kind changes this number.
  expect(kinds.size).toBe(10);
  for (const seed of seeds) {
    for (const expression of [undefined, EXPRESSIONS.love, EXPRESSIONS.sick]) {
      const { fill } = _posed(seed, { expression });
      // Measured on the final hex colours, so rounding to bytes and the tints of the expressions
      // are included.
      expect(contrastRatio(hexToOklch(fill.head), hexToOklch(fill.eye))).toBeGreaterThan(4.4);
    }
  }
});
