/*
 * Checks the pure calculations behind the animations, without rendering anything. The plans are
 * fed with the real motion and spacing tokens, so changing a token can break the expected numbers
 * here as well as changing a formula.
 */
import { turnOf } from '@/design/motion/loopSteps';
import { drivePlan, driveReach } from '@/design/motion/plans/drive';
import { flightPlan, flightPose, flightShift } from '@/design/motion/plans/flight';
import { photoStrip, shownIndex, stripFetches, wrapsToFirst } from '@/design/motion/plans/photoStrip';
import { blinkPlan, gleamPlan, heartbeatPlan, starWavePlan } from '@/design/motion/plans/pulses';
import { rollSide } from '@/design/motion/plans/roll';
import { jitterPlan, jitterScale, ringPlan } from '@/design/motion/plans/swings';
import { cubicBezier, staggerFor } from '@/design/motion/timing';
import { motion } from '@/design/tokens/motion';
import { spacing } from '@/design/tokens/scales';

const times = motion.duration;

// The drive shows how the figures follow from the tokens: its round is 120 * (1 + 2 + 2 + 1) =
// 720. Its reach is 200 - 160 + 4 = 44 ahead and 160 + 24 + 4 = 188 behind.
test.each([
  ['drive', drivePlan(times, spacing), { leg: 120, round: 720, fill: 600, grace: 240, off: 28, done: 520 }],
  ['reach of a drive', driveReach(200, 160, 24, 4), { ahead: 44, behind: 188 }],
  ['jitter', jitterPlan(times), { step: 60, cycle: 2220, tilt: 8, soft: { step: 120, cycle: 4440, grows: false } }],
  ['ringing', ringPlan(times), { step: 60, ring: 420, nudge: 300 }],
  ['gleam', gleamPlan(times), { sweep: 3200, cycle: 5000 }],
  ['loud stars', starWavePlan(times, 5, false), { hop: 400, cycle: 3800 }],
  ['quiet stars', starWavePlan(times, 5, true), { hop: 400, cycle: 5600 }],
  ['blink', blinkPlan(times), { open: 3600, close: 320, cycle: 4240 }],
  [
    'heartbeat',
    heartbeatPlan(100, 600),
    { cycle: 1000, steps: expect.arrayContaining([{ offset: 0.3, swell: 1.08 }]) },
  ],
])('the plan of a %s', (_, plan, expected) => {
  // Compares only the listed fields, so a plan may have more, such as `back` and `gap` of the
  // drive.
  expect(plan).toMatchObject(expected);
});

test('a picture lifts off, flies an arc and lands faded', () => {
  const plan = flightPlan(times, spacing);
  // The shift runs between the middles, from (50, 50) to (210, 410), hence 160 and 360.
  const { dx, dy } = flightShift({ x: 0, y: 0, width: 100, height: 100 }, { x: 200, y: 400, width: 20, height: 20 });
  expect([plan.duration, plan.patience, dx, dy]).toEqual([720, 2880, 160, 360]);
  // Halfway through the flight proper, after the pickup. There `eased` is 0.5, so y is 360 * 0.5 -
  // 12 * 0.5 - 120 = 54.
  const halfway = plan.pickupShare + (1 - plan.pickupShare) / 2;
  // The order of the values is that of the keys in the pose: x, y, scale, tilt, opacity. Adding 0
  // turns -0 into 0, which `toEqual` tells apart.
  const poses = [0, plan.pickupShare, halfway, 1].map((progress) =>
    Object.values(flightPose(progress, dx, dy, plan)).map((value) => Math.round(value * 1000) / 1000 + 0),
  );
  expect(poses).toEqual([
    [0, 0, 1, 0, 1],
    [0, -12, 1.2, -8, 1],
    [80, 54, 0.725, -4, 1],
    [160, 360, 0.25, 0, 0],
  ]);
});

test('a loop becomes one curve, with jumps where steps take no time', () => {
  const { length, inputRange, outputRange } = turnOf(0, [
    { to: 1, duration: 300 },
    { to: 5 },
    { to: 5, duration: 100 },
  ]);
  expect(length).toBe(400);
  // One starting point, eight slices, one point for the jump and eight slices more make 18. Points
  // 8 and 9 share the place 300 / 400 = 0.75, which is what makes the jump.
  expect([inputRange.length, inputRange[8], inputRange[9], inputRange.at(-1)]).toEqual([18, 0.75, 0.75, 1]);
  expect([outputRange[4], outputRange[8], outputRange[9], outputRange.at(-1)]).toEqual([expect.closeTo(0.5), 1, 5, 5]);
});

// Mostly edge cases: a missing photo falls back to the first, a single photo never wraps, and
// numbers given as text don't count as growing.
test.each([
  ['a linear curve', cubicBezier([0, 0, 1, 1])(0.3), expect.closeTo(0.3, 6)],
  ['the entering curve', cubicBezier(motion.curve)(0.5), expect.closeTo(0.8778, 4)],
  ['beyond the end', cubicBezier(motion.curve)(1.5), 1.5],
  ['a stagger', staggerFor('abc', 2720), 1154],
  ['a grown swing', jitterScale(-0.5, 1.06), expect.closeTo(1.03)],
  ['a growing number', rollSide(3, 5, 'auto'), 1],
  ['a number that stays', rollSide(3, 3, 'auto'), -1],
  ['a growing price', rollSide(3, 5, 'down'), -1],
  ['a text', rollSide('3', '5', 'auto'), -1],
  ['a strip of two', photoStrip(['a', 'b']), ['a', 'b', 'a']],
  ['a strip of one', photoStrip(['a']), ['a']],
  ['a photo that is gone', shownIndex(['a', 'b'], 'c'), 0],
  ['from last to first', wrapsToFirst(0, 2, 3), true],
  ['a single photo', wrapsToFirst(0, 0, 1), false],
  ['the next photo', stripFetches(1, 0), true],
  ['the one after it', stripFetches(2, 0), false],
])('%s', (_, value, expected) => {
  expect(value).toEqual(expected);
});
