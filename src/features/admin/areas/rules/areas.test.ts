import { areaHolds } from '@/features/admin/areas/rules/areaDraft';
import { pointsOf, shapeOf } from '@/features/admin/areas/rules/outline';
import { OFFERED_WINDOWS, slotHolds, slotsFrom, windowsFrom } from '@/features/admin/areas/rules/windowSlots';

const TRIANGLE = '{"type":"Polygon","coordinates":[[[-78.2,-3],[-78.1,-3],[-78.1,-2.9],[-78.2,-3]]]}';

test('an outline is read and written longitude first', () => {
  expect(pointsOf(TRIANGLE)[2]).toEqual({ longitude: -78.1, latitude: -2.9 });
  expect(shapeOf(pointsOf(TRIANGLE))).toBe(TRIANGLE);
});

test.each([
  '',
  'null',
  '7',
  '{"coordinates":"abcd"}',
  '{"coordinates":[[[0,0],[1,0],[1,1]]]}',
  '{"coordinates":[[[0,0],[1,"0"],[1,1],[0,0]]]}',
  '{"coordinates":[[[0,0],null,[1,1],[0,0]]]}',
  '{"coordinates":[[[0,0],[1,1e999],[1,1],[0,0]]]}',
])('%j has no corners', (text) => expect(pointsOf(text)).toEqual([]));

test.each([
  ['', true],
  [' 12.0 ', true],
  ['-1', false],
  ['1.5', false],
  ['alta', false],
])('the priority %j holds: %s', (position, holds) =>
  expect(areaHolds({ name: 'Sur', timezone: 'UTC', position, points: pointsOf(TRIANGLE) })).toBe(holds),
);

test.each([
  [true, '10:00', '08:00', '09:00', true],
  [true, '07:30', '08:00', '08:00', false],
  [true, '7:30', '08:00', '09:00', false],
  [true, '07:30', '08:00', '24:00', false],
  [false, '', '', '', true],
])('on: %s, closing %s, from %s to %s holds: %s', (on, cutoff, starts, ends, holds) =>
  expect(slotHolds({ kind: 'h08', on, cutoff, starts, ends })).toBe(holds),
);

test('only hourly windows are sent back, without their seconds', () => {
  const clocks = { cutoff: '07:00:00', starts_at: '08:00:00', ends_at: '09:00:00' };
  const slots = slotsFrom(
    [
      { kind: 'midday', ...clocks },
      { kind: 'h08', ...clocks },
    ],
    OFFERED_WINDOWS,
  );
  expect(windowsFrom(slots)).toEqual([{ kind: 'h08', cutoff: '07:00', starts_at: '08:00', ends_at: '09:00' }]);
});
