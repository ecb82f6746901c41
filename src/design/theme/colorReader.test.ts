/*
 * Checks parsing, formatting and mixing of colours.
 */
import { formatHex, formatHex8, interpolate, parse } from '@/design/theme/colorReader';

test('a colour keeps its channels when it gets transparent or is mixed', () => {
  // An alpha of 0.1 gives 25.5 of 255, rounded to 26, which is 1a.
  expect(formatHex8({ ...parse('rgb(255 184 28)')!, alpha: 0.1 })).toBe('#ffb81c1a');
  expect(formatHex(interpolate(['#000000', '#ff8000'])(0.5))).toBe('#804000');
  expect(parse('unset')).toBeUndefined();
});
