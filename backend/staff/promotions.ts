import { randomUUID } from 'node:crypto';

import type { Perk } from '../cart/perks';
import type { Db } from '../db';
import { found, Refusal, refusal, type Handlers } from '../handler';
import { amount, cents, sum } from '../money';
import { challengeStanding, type Challenge } from '../rewards/challenges';
import { stateOf, type Span } from '../rewards/promos';
import { campaignStanding, latestCampaign, referralPrizeId, type Campaign } from '../rewards/referrals';
import { signalPromo } from '../rewards/signals';
import { storefrontOf } from './storefront';

export const handlers: Handlers = {
  listAdminPerks: (context) => perksOf(storefrontOf(context)),
  createAdminPerk(context) {
    const db = storefrontOf(context);
    const perk = { checkout_perk_id: randomUUID(), uses: 0, ...context.body, ...spanOf(db, context.body, perksOf(db)) };
    db.perks.set(perk.checkout_perk_id, perk);
    return perkView(db, perk);
  },
  endAdminPerk(context) {
    const perk = found(storefrontOf(context).perks.get(context.path.checkout_perk_id));
    return end(context.db, perk, perkView);
  },

  listAdminReferralCampaigns: (context) => campaignsOf(storefrontOf(context)),
  createAdminReferralCampaign(context) {
    const db = storefrontOf(context);
    const id = randomUUID();
    const min_order = amount(cents(context.body.min_order));
    const campaign = {
      referral_campaign_id: id,
      ...context.body,
      min_order,
      ...spanOf(db, context.body, campaignsOf(db)),
    };
    db.campaigns.set(id, campaign);
    signalPromo(db, 'referral', id);
    return campaignView(db, campaign);
  },
  endAdminReferralCampaign(context) {
    const { db, path } = context;
    const ended = end(db, found(storefrontOf(context).campaigns.get(path.campaign_id)), campaignView);
    signalPromo(db, 'referral', path.campaign_id);
    return ended;
  },
  readAdminReferrals(context) {
    const db = storefrontOf(context);
    const id = context.query.campaign_id;
    const standing = id ? campaignStanding(db, found(db.campaigns.get(id))) : latestCampaign(db);
    if (!standing)
      return {
        campaign_id: null,
        campaign: null,
        running: false,
        starts_at: null,
        invited: 0,
        winners: [],
        leaders: [],
      };
    const { campaign, terms, state, invited, winners } = standing;
    return {
      campaign_id: campaign.referral_campaign_id,
      campaign: terms,
      running: state === 'running',
      starts_at: campaign.starts_at,
      invited: sum([...invited.values()], ({ length }) => length),
      winners,
      leaders: [...invited]
        .filter(([, { length }]) => length < terms.goal)
        .map(([leader, { length }]) => {
          const { full_name: name, email } = db.users.get(leader)!;
          return { name, email, invited: length, missing: terms.goal - length };
        })
        .toSorted((one, other) => one.missing - other.missing),
    };
  },
  deliverAdminReferralPrize(context) {
    const { campaign_id, user_id } = context.path;
    const db = storefrontOf(context);
    const { winners } = campaignStanding(db, found(db.campaigns.get(campaign_id)));
    handOver(db, referralPrizeId(campaign_id, user_id), found(winners.find((one) => one.user_id === user_id)));
    signalPromo(db, 'referral', campaign_id);
  },

  listAdminChallenges: (context) =>
    [...storefrontOf(context).challenges.values()].map((one) => challengeView(context.db, one)).reverse(),
  createAdminChallenge(context) {
    const db = storefrontOf(context);
    const id = randomUUID();
    const min_order = amount(cents(context.body.min_order));
    const challenge = { challenge_id: id, prizes: null, ...context.body, min_order, ...spanOf(db, context.body) };
    db.challenges.set(id, challenge);
    signalPromo(db, 'challenge', id);
    return challengeView(db, challenge);
  },
  readAdminChallenge(context) {
    const challenge = found(storefrontOf(context).challenges.get(context.path.challenge_id));
    return {
      challenge: challengeView(context.db, challenge),
      winners: challengeStanding(context.db, challenge).winners,
    };
  },
  endAdminChallenge(context) {
    const { db, path } = context;
    const ended = end(db, found(storefrontOf(context).challenges.get(path.challenge_id)), challengeView);
    signalPromo(db, 'challenge', path.challenge_id);
    return ended;
  },
  deliverAdminChallengePrize(context) {
    const { challenge_id, challenge_prize_id: id } = context.path;
    const db = storefrontOf(context);
    const { winners } = challengeStanding(db, found(db.challenges.get(challenge_id)));
    handOver(db, id, found(winners.find((one) => one.challenge_prize_id === id)));
    signalPromo(db, 'challenge', challenge_id);
  },

  readAdminWheel: (context) => wheelView(storefrontOf(context)),
  tuneAdminWheelSlice(context) {
    const { wheelSlices } = storefrontOf(context);
    const slice = found(wheelSlices.find(({ wheel_slot_id }) => wheel_slot_id === context.path.wheel_slot_id));
    if (!context.body.weight && !wheelSlices.some((other) => other !== slice && other.weight))
      throw new Refusal(409, 'No slice could come up');
    Object.assign(slice, context.body);
    return wheelView(context.db);
  },
};

type Dates = { starts_at?: string | null; ends_at?: string | null };

/** The period of a new promotion. It can't overlap with any of `rivals` that hasn't ended. */
function spanOf(db: Db, dates: Dates, rivals: (Span & { state: string })[] = []): Span {
  const span = { starts_at: dates.starts_at ?? db.clock.text(), ends_at: dates.ends_at ?? null, active: true };
  const beginsBefore = (one: Span, other: Span) =>
    !other.ends_at || Date.parse(one.starts_at) < Date.parse(other.ends_at);
  if (!beginsBefore(span, span)) throw refusal(422, 'ends_at', 'ends_at');
  if (rivals.some((rival) => rival.state !== 'ended' && beginsBefore(span, rival) && beginsBefore(rival, span)))
    throw new Refusal(409, 'Another one lasts over these dates');
  return span;
}

function end<Promo extends Span, View extends { state: string }>(
  db: Db,
  promo: Promo,
  view: (db: Db, promo: Promo) => View,
) {
  if (view(db, promo).state === 'ended') throw new Refusal(409, 'Ended already');
  return view(db, Object.assign(promo, { active: false, stopped_at: db.clock.text() }));
}

function handOver(db: Db, id: string, prize: { deliverable_at: string; delivered_at: string | null }) {
  if (prize.delivered_at || !db.clock.isWithin(prize.deliverable_at, null))
    throw new Refusal(409, 'Delivered already, or still held');
  db.handedOver.set(id, db.clock.text());
}

/** The end of a promotion that was stopped early is the time when it was stopped. */
const withEnd = <Promo extends Span>({ stopped_at, ...promo }: Promo) => ({
  ...promo,
  ends_at: stopped_at && stopped_at > promo.starts_at ? stopped_at : promo.ends_at,
});

const perkView = (db: Db, perk: Perk) => ({ ...withEnd(perk), state: stateOf(db, perk) });

const perksOf = (db: Db) =>
  [...db.perks.values()]
    .map((perk) => perkView(db, perk))
    .toSorted((one, other) => other.starts_at.localeCompare(one.starts_at));

function campaignView(db: Db, campaign: Campaign) {
  const { terms, state } = campaignStanding(db, campaign);
  return { ...terms, ...withEnd(campaign), state };
}

const campaignsOf = (db: Db) => [...db.campaigns.values()].map((campaign) => campaignView(db, campaign)).reverse();

function challengeView(db: Db, challenge: Challenge) {
  const { winners, state } = challengeStanding(db, challenge);
  return { ...withEnd(challenge), awarded: winners.length, currency: db.shop.currency, state };
}

function wheelView({ wheelSlices }: Db) {
  const all = sum(wheelSlices, ({ weight }) => weight);
  return wheelSlices
    .map((slice) => ({ ...slice, chance_pct: ((100 * slice.weight) / all).toFixed(2) }))
    .toSorted((one, other) => one.position - other.position);
}
