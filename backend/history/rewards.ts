import { DAY, MINUTE } from '../clock';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import { people, type User } from '../people';
import type { Challenge } from '../rewards/challenges';
import { deliveries, countsAsPurchase } from '../rewards/promos';
import { codeOf, referralPrizeId, type Campaign } from '../rewards/referrals';
import { neighbours } from './town';

/** The ids of the challenges, named after the first customer's progress. */
export const challenges = {
  oneStampShort: fixedId('challenge-card'),
  longCard: fixedId('challenge-long-card'),
  wonForGood: fixedId('challenge-orders'),
  stores: fixedId('challenge-stores'),
  reviews: fixedId('challenge-reviews'),
  withoutPrizes: fixedId('challenge-sold-out'),
};

export const campaigns = {
  ended: fixedId('campaign-ended'),
  running: fixedId('campaign-running'),
  scheduled: fixedId('campaign-scheduled'),
};

export function seed(db: Db) {
  const days = (from: number, until?: number) => ({
    starts_at: db.clock.text(from * DAY),
    ends_at: until === undefined ? null : db.clock.text(until * DAY),
    active: true,
    min_order: '1.00',
  });
  const challenge = (name: keyof typeof challenges, title: string, prize: string, terms: Terms) =>
    db.challenges.set(challenges[name], {
      challenge_id: challenges[name],
      title,
      prize,
      prizes: null,
      repeatable: false,
      ...terms,
    });
  challenge('oneStampShort', 'Tarjeta de la casa', 'Una torta de chocolate', {
    kind: 'stamps',
    goal: 5,
    repeatable: true,
    ...days(-12),
  });
  challenge('longCard', 'Cliente de oro', 'Una canasta navideña', {
    kind: 'stamps',
    goal: 20,
    prizes: 10,
    ...days(-45),
  });
  challenge('wonForGood', 'Dos en el mes', 'Un bolso de tela', {
    kind: 'orders',
    goal: 2,
    prizes: 30,
    ...days(-10, 20),
  });
  challenge('stores', 'Vuelta por el barrio', 'Un ramo de girasoles', { kind: 'stores', goal: 8, ...days(-8, 30) });
  challenge('reviews', 'Tu opinión cuenta', 'Una taza de cerámica', { kind: 'reviews', goal: 3, ...days(-8) });
  challenge('withoutPrizes', 'Los madrugadores', 'Un termo', { kind: 'orders', goal: 1, prizes: 2, ...days(-20) });

  const campaign = (name: keyof typeof campaigns, terms: Omit<Campaign, 'referral_campaign_id'>) =>
    db.campaigns.set(campaigns[name], { referral_campaign_id: campaigns[name], ...terms });
  campaign('ended', { prize: 'Unos audífonos', goal: 1, prizes: 3, ...days(-45, -15) });
  campaign('running', { prize: 'Un parlante portátil', goal: 2, prizes: 10, ...days(-14, 20) });
  campaign('scheduled', { prize: 'Una freidora de aire', goal: 5, prizes: 3, ...days(30, 60) });
}

type Terms = Omit<Challenge, 'challenge_id' | 'title' | 'prize' | 'prizes' | 'repeatable'> & Partial<Challenge>;

/** Played last, since the town's orders decide which friends count. */
export const scenes = () => [{ ago: 0, play: inviteNeighbours }];

function inviteNeighbours(db: Db) {
  const kept = deliveries(db).filter(
    ({ user_id, parts }) =>
      neighbours.some(({ id }) => id === user_id) && parts.every((part) => countsAsPurchase(db, part)),
  );
  /** Makes the customer of the last order delivered at least `daysAgo` days ago a friend, who joined just before it. */
  const invite = (inviter: User, daysAgo: number) => {
    const order = kept.findLast(
      ({ user_id, at }) => at <= db.clock.text(-daysAgo * DAY) && user_id !== inviter.id && !db.newcomers.has(user_id),
    );
    const since = order && new Date(Date.parse(order.at) - 90 * MINUTE).toISOString();
    if (since) db.newcomers.set(order.user_id, { since, invite_code: codeOf(inviter) });
  };
  const [gabriela, luis] = neighbours as [User, User];

  db.newcomers.set(people.customerOwingPolicies.id, {
    since: db.clock.text(-DAY),
    invite_code: codeOf(people.customer),
  });
  for (const daysAgo of [0, 0]) invite(people.customerWithoutPhone, daysAgo);
  for (const daysAgo of [4, 5]) invite(luis, daysAgo);
  for (const daysAgo of [7, 8, 16]) invite(gabriela, daysAgo);
  for (const id of [campaigns.running, campaigns.ended])
    db.handedOver.set(referralPrizeId(id, gabriela.id), db.clock.text(-DAY));

  invite(people.customer, 2);
}
