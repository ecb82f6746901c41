import type { MyReferral } from '../../src/api/types/myReferral';
import type { ReferralCampaign } from '../../src/api/types/referralCampaign';
import { HOUR } from '../clock';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import { found, need, refusal, type Context, type Handlers } from '../handler';
import { cents } from '../money';
import { ordersOf, priceOf } from '../orders/order';
import type { User } from '../people';
import { byTime, deliveries, isDuring, countsAsPurchase, prizeOf, stateOf, type Span } from './promos';
import { signalPromo } from './signals';

export type Campaign = Omit<ReferralCampaign, 'left' | 'currency' | 'state'> & Span;

export const tables = () => ({ campaigns: new Map<string, Campaign>() });

export const handlers: Handlers = {
  readReferralCampaign: ({ db }) => ({ campaign: runningCampaign(db)?.terms ?? null }),
  readMyReferral: (context) => placeOf(context),
  enterReferralCode(context) {
    const { db, user, body } = context;
    need(user, 'customer');
    if (!runningCampaign(db)) throw refusal(409, 'no_invite_promotion', 'code');
    if (found(ownerOf(db, body.code)).id === user.id) throw refusal(409, 'own_invite', 'code');
    if (inviterOf(db, user.id)) throw refusal(409, 'invite_taken', 'code');
    if (!isNew(db, user)) throw refusal(409, 'invite_not_new', 'code');
    db.newcomers.set(user.id, { since: db.clock.text(), invite_code: body.code });
    signalPromo(db, 'referral', user.id);
    return placeOf(context);
  },
};

export const codeOf = (user: User) => user.id.slice(0, 8).toUpperCase();

const ownerOf = (db: Db, code: string | null | undefined) =>
  [...db.users.values()].find((user) => user.role === 'customer' && codeOf(user) === code?.trim().toUpperCase());

const inviterOf = (db: Db, id: string) => ownerOf(db, db.newcomers.get(id)?.invite_code);

function isNew(db: Db, user: User) {
  const since = Date.parse(db.newcomers.get(user.id)?.since ?? '');
  return db.clock.now() - since < db.rules.referral_new_account_hours * HOUR && !ordersOf(db, user).length;
}

const standings = (db: Db) => [...db.campaigns.values()].map((campaign) => campaignStanding(db, campaign));

const runningCampaign = (db: Db) => standings(db).find(({ state }) => state === 'running');

/** The running campaign, or else the last one that has ended, or else a future one. */
export const latestCampaign = (db: Db) =>
  runningCampaign(db) ?? standings(db).findLast(({ state }) => state === 'ended') ?? standings(db)[0];

/** The friends of a campaign, those who count, and the winners. */
export function campaignStanding(db: Db, campaign: Campaign) {
  const { referral_campaign_id, prize, goal, prizes, min_order, ends_at } = campaign;
  const kept = deliveries(db).filter(
    ({ parts, at }) =>
      isDuring(campaign, at) &&
      parts.every((part) => countsAsPurchase(db, part)) &&
      priceOf(parts.flatMap(({ items }) => items)) >= cents(min_order),
  );
  const friends = [...db.newcomers].flatMap(([id, { since }]) => {
    const inviter = inviterOf(db, id);
    const order = kept.find(({ user_id, at }) => user_id === id && at >= since);
    return inviter && isDuring(campaign, since) ? { id, since, inviter, counts_since: order?.at } : [];
  });

  const counted = friends.flatMap(({ inviter, counts_since: at }) => (at ? { user_id: inviter.id, at } : []));
  const invited = new Map<string, typeof counted>();
  for (const one of counted.toSorted(byTime)) invited.set(one.user_id, [...(invited.get(one.user_id) ?? []), one]);
  const winners = [...invited.values()]
    .flatMap((own) => own[Math.ceil(goal) - 1] ?? [])
    .toSorted(byTime)
    .slice(0, prizes)
    .map((win, index) => ({
      user_id: win.user_id,
      invited: invited.get(win.user_id)!.length,
      ...prizeOf(db, referralPrizeId(referral_campaign_id, win.user_id), win, index),
    }));
  const left = prizes - winners.length;
  const terms = { prize, goal, prizes, left, min_order, currency: db.shop.currency, ends_at };
  return { campaign, terms, friends, invited, winners, state: stateOf(db, campaign, left) };
}

export const referralPrizeId = (campaign: string, winner: string) => fixedId(`${campaign}/${winner}`);

function placeOf({ db, user, headers }: Context & { user: User }): MyReferral {
  need(user, 'customer');
  const standing = latestCampaign(db);
  const own = standing?.friends.filter(({ inviter }) => inviter.id === user.id) ?? [];
  const invited = own.filter(({ counts_since }) => counts_since).length;
  const entered_a_code = Boolean(inviterOf(db, user.id));
  return {
    campaign: standing?.terms ?? null,
    code: codeOf(user),
    share_url: `${headers.get('origin') ?? 'varelo:/'}/invite/${codeOf(user)}`,
    invited,
    waiting: own.length - invited,
    missing: Math.max(0, (standing?.terms.goal ?? 0) - invited),
    friends: own.map(({ id, since, counts_since }) => ({
      name: db.users.get(id)!.full_name.split(' ')[0]!,
      joined_at: since,
      counts: Boolean(counts_since),
    })),
    prize_rank: standing?.winners.find(({ user_id }) => user_id === user.id)?.rank ?? null,
    entered_a_code,
    may_enter_a_code: !entered_a_code && isNew(db, user),
  };
}
