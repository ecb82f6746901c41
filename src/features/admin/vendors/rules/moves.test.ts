/*
 * Runs `decisionOf` for every move with padded or blank input. `toStrictEqual` also fails on a key
 * that is present but undefined, so a field that doesn't belong must be truly absent.
 */
import { decisionOf } from '@/features/admin/vendors/rules/moves';

const TYPED = { commission: ' 12.5 ', note: ' Todo en regla ' };

test.each([
  ['approve', TYPED, { status: 'approved', commission_pct: '12.5', note: 'Todo en regla' }],
  ['approve', { commission: ' ', note: ' ' }, { status: 'approved' }],
  ['reject', TYPED, { status: 'rejected', note: 'Todo en regla' }],
  ['suspend', TYPED, { status: 'suspended', note: 'Todo en regla' }],
  ['reactivate', TYPED, { status: 'approved' }],
] as const)('to %s with %j sends only what belongs to it', (move, grounds, sent) => {
  expect(decisionOf(move, grounds)).toStrictEqual(sent);
});
