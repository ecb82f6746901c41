import type { ChallengeKind } from '@/api/types/challengeKind';
import type { NewChallenge } from '@/api/types/newChallenge';
import type { NewPerk } from '@/api/types/newPerk';
import type { NewReferralCampaign } from '@/api/types/newReferralCampaign';
import type { Translate } from '@/core/format/translation';

export type ReferralCampaignDraft = Required<NewReferralCampaign>;
export type ChallengeDraft = Required<NewChallenge>;
export type PerkDraft = Required<NewPerk>;

const UNDATED = { starts_at: null, ends_at: null };
const USUAL_MINIMUM = '10.00';

const CHALLENGE_GOALS: Record<ChallengeKind, number> = { stamps: 5, orders: 3, stores: 5, reviews: 3 };

export const BLANK_REFERRAL_CAMPAIGN: ReferralCampaignDraft = {
  prize: '',
  goal: 15,
  prizes: 5,
  min_order: USUAL_MINIMUM,
  ...UNDATED,
};

export const referralCampaignBody = (draft: ReferralCampaignDraft) => ({ ...draft, prize: draft.prize.trim() });

/** The fields that are overwritten when staff choose this kind. */
export const challengeKindDraft = (t: Translate, kind: ChallengeKind) => ({
  kind,
  title: t(`admin:promos.challenges.title.${kind}`),
  goal: CHALLENGE_GOALS[kind],
  repeatable: kind === 'stamps',
});

export const blankChallenge = (t: Translate): ChallengeDraft => ({
  ...challengeKindDraft(t, 'stamps'),
  prize: '',
  prizes: null,
  min_order: USUAL_MINIMUM,
  ...UNDATED,
});

export const challengeBody = (draft: ChallengeDraft) => ({
  ...draft,
  title: draft.title.trim(),
  prize: draft.prize.trim(),
});

export const blankPerk = (t: Translate): PerkDraft => ({
  kind: 'free_first_shipping',
  title: t('admin:promos.perks.defaultTitle'),
  ...UNDATED,
});

export const perkBody = (draft: PerkDraft) => ({ ...draft, title: draft.title.trim() });
