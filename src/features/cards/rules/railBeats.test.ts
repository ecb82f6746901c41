import { RAIL_BEATS, untilBeat } from '@/features/cards/rules/railBeats';

test('the rails of the home page never move at once', () => {
  const moves = Object.values(RAIL_BEATS).map((beat) => (12_000 + untilBeat(beat, 4000, 12_000)) % 4000);
  expect(moves).toEqual([3950, 950, 1950, 2950]);
  expect(untilBeat(0.25, 4000, 12_000)).toBe(4950); // 950 would be too soon after the last
});
