import type { MyChallenge } from '@/api/types/myChallenge';
import { refusedInvite } from '@/features/rewards/rules/invites';
import { spinAt, spinFlaps } from '@/features/rewards/rules/spin';
import { nextCheer, isCheered, readBook, cardsToReset } from '@/features/rewards/rules/stamps';

test.each([
  [0.0504, 166.5009],
  [0.1, 477.9563],
  [0.84, 2173.05],
  [0.92, 2166.525],
  [1.5, 2160],
])('at %d of a spin the wheel has turned %d degrees', (progress, angle) => {
  expect(spinAt(progress, 2160, 13.05)).toBeCloseTo(angle, 3);
});

test('the wheel’s pointer skips edges that pass too fast to be seen', () => {
  const starts = spinFlaps(2160, 13.05, 8).filter((_, at) => at % 3 === 1);
  expect(starts).toHaveLength(22);
  expect(starts.slice(0, 4).map(({ offset }) => Math.round(offset * 600))).toEqual([12, 30, 47, 65]);
  expect(spinFlaps(2160, 100, 1)).toHaveLength(2);
});

test.each([
  ['{"u:c":{"total":4,"wins":0}}', { wins: 1, reached: 2 }, { gained: 3, completed: true, stamped: 5 }],
  ['{"u:c":{"total":3,"wins":0}}', { reached: 4, left: 0 }, { gained: 1, stamped: 4, winnable: false }],
  ['{"u:c":{"total":3,"wins":0}}', { reached: 2 }, 'is reset'],
  ['{"other:c":{"total":0,"wins":0}}', { reached: 2 }, 'is reset'],
  ['{"u:c":null}', { reached: 2 }, 'is reset'],
  ['[1]', { reached: 2 }, 'is reset'],
])('with the stored stamps %s, a card at %j: %j', (stored, standing, expected) => {
  const cards = [{ challenge_id: 'c', goal: 5, wins: 0, left: null, may_win: true, ...standing } as MyChallenge];
  const book = readBook(stored, isCheered);
  const outcome = cardsToReset(book, 'u', cards).length ? 'is reset' : nextCheer(book, 'u', cards);
  expect({ outcome }).toMatchObject({ outcome: expected });
});

test.each([
  [undefined, [], 'failed'],
  [503, ['own_invite'], 'failed'],
  [409, ['invite_taken', 'own_invite'], 'own'],
  [409, ['no_invite_promotion'], 'gone'],
  [422, [], 'refused'],
])('an invitation refused with %s %j is %s', (status, types, outcome) => {
  expect(refusedInvite({ status, body: { detail: types.map((type) => ({ type })) } })).toBe(outcome);
});
