import type { Challenge as ChallengeRecord } from '../../src/api/types/challenge';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import { need, type Handlers } from '../handler';
import { cents } from '../money';
import { priceOf, type Part } from '../orders/order';
import { byTime, deliveries, isDuring, countsAsPurchase, prizeOf, stateOf, type Span } from './promos';

export type Challenge = Omit<ChallengeRecord, 'awarded' | 'currency' | 'state'> & Span;

export const tables = () => ({ challenges: new Map<string, Challenge>() });

export const handlers: Handlers = {
  listChallenges: ({ db }) => runningChallenges(db).map(({ seen }) => seen),
  listMyChallenges({ db, user }) {
    need(user, 'customer');
    return runningChallenges(db).map(({ seen, progress }) => {
      const { reached, wins } = progress.get(user.id) ?? { reached: 0, wins: 0 };
      return { ...seen, reached, wins, may_win: seen.repeatable || !wins };
    });
  },
};

function runningChallenges(db: Db) {
  return [...db.challenges.values()].flatMap((challenge) => {
    const { challenge_id, kind, title, prize, goal, repeatable, min_order, ends_at } = challenge;
    const { state, left, progress } = challengeStanding(db, challenge);
    const terms = { challenge_id, kind, title, prize, goal, repeatable, min_order, ends_at };
    return state === 'running' ? { seen: { ...terms, left, currency: db.shop.currency }, progress } : [];
  });
}

/** Goes through everything that counts in the order in which it happened. */
export function challengeStanding(db: Db, challenge: Challenge) {
  const { challenge_id, goal, prizes, repeatable } = challenge;
  const progress = new Map<string, { reached: number; wins: number }>();
  const winners = [];
  for (const step of stepsOf(db, challenge)) {
    const own = progress.get(step.user_id) ?? { reached: 0, wins: 0 };
    if (winners.length === prizes || (own.wins && !repeatable)) continue;
    const won = own.reached + 1 >= goal;
    progress.set(step.user_id, won ? { reached: 0, wins: own.wins + 1 } : { ...own, reached: own.reached + 1 });
    const id = fixedId(`${challenge_id}/${step.user_id}/${own.wins}`);
    if (won) winners.push({ challenge_prize_id: id, ...prizeOf(db, id, step, winners.length) });
  }
  const left = prizes === null ? null : prizes - winners.length;
  return { progress, winners, left, state: stateOf(db, challenge, left) };
}

function stepsOf(db: Db, challenge: Challenge): { user_id: string; at: string }[] {
  const counts = (parts: Part[]) =>
    parts.every((part) => countsAsPurchase(db, part)) &&
    priceOf(parts.flatMap(({ items }) => items)) >= cents(challenge.min_order);
  const delivered = deliveries(db).filter(({ at }) => isDuring(challenge, at));

  if (challenge.kind === 'stores') {
    const visits = delivered.flatMap(({ user_id, parts, at }) =>
      parts.filter((part) => counts([part])).map(({ vendor_id }) => ({ user_id, at, key: user_id + vendor_id })),
    );
    return visits.filter(({ key }, index) => visits.findIndex((visit) => visit.key === key) === index);
  }
  const kept = delivered.filter(({ parts }) => counts(parts));
  if (challenge.kind !== 'reviews') return kept;
  return kept
    .flatMap(({ user_id, parts }) => {
      const [at] = parts
        .flatMap(({ items }) => items)
        .flatMap(({ id }) => db.reviews.get(db.itemReviews.get(id) ?? '')?.created_at ?? [])
        .toSorted();
      return at && isDuring(challenge, at) ? { user_id, at } : [];
    })
    .toSorted(byTime);
}
