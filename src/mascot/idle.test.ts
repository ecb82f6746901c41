/*
 * Pins the timings drawn from one seed, and checks that spaces and capitals around it don't change
 * them.
 */
import { idleSeeds } from '@/mascot/idle';

test('a face keeps its rhythm', () => {
  const rhythm = {
    phase: 616,
    bob: 705,
    blink: 4785,
    blinkPhase: 272,
    saccade: 6837,
    saccadePhase: 3676,
    lookX: 2.03,
    lookY: -1.58,
  };
  expect(idleSeeds('guest')).toEqual(rhythm);
  expect(idleSeeds('  Guest ')).toEqual(rhythm);
});
