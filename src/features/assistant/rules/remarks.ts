import type { HelperFacts, HelperSubject } from '@/features/assistant/rules/helperFacts';

// `draw` is a random number from 0 up to 1, passed in so that the functions stay pure.

const PAGES_BEFORE_NUDGE = 2;
/** How often the assistant says a remark or cheer at all. */
const REMARK_CHANCE = 0.5;
const LOW_RATING = 3;
const HIGH_RATING = 4.5;

type Mood = 'love' | 'happy' | 'wink' | 'surprised' | 'sad';
type Action = 'proceed' | 'alternatives';

const line = <Name extends string>(name: Name, mood: Mood, action?: Action) => ({
  key: `assistant:remarks.${name}` as const,
  mood,
  action,
});

const REMARKS = {
  offer: [line('onSale', 'surprised'), line('goodTime', 'wink')],
  fewLeft: [line('fewLeft', 'surprised'), line('goingFast', 'surprised')],
  wellRated: [line('loved', 'love'), line('wellRated', 'happy')],
  plain: [
    line('goodChoice', 'love'),
    line('looksGood', 'happy'),
    line('goodEye', 'wink'),
    line('likeIt', 'love'),
    line('looksGreat', 'happy'),
    line('takeIt', 'wink'),
    line('niceFind', 'happy'),
  ],
  doubt: [line('moreOptions', 'happy', 'alternatives'), line('doYouLikeIt', 'wink')],
  soldOut: [line('soldOut', 'sad', 'alternatives'), line('lookAlike', 'sad', 'alternatives')],
  checkout: [
    line('shallWeOrder', 'happy', 'proceed'),
    line('oneStep', 'love', 'proceed'),
    line('allSet', 'happy', 'proceed'),
    line('dontWait', 'wink', 'proceed'),
    line('niceSelection', 'love'),
  ],
  cheer: [line('added', 'love'), line('inCart', 'happy'), line('anythingElse', 'wink')],
};

const GLANCES = {
  offer: [line('glanceOffer', 'surprised'), line('glanceDiscount', 'wink')],
  fewLeft: [line('glanceFew', 'surprised'), line('glanceGoing', 'surprised')],
  wellRated: [line('glanceLoved', 'love'), line('glanceFavourite', 'happy')],
  plain: [line('glanceLook', 'wink'), line('glanceSee', 'happy'), line('glanceMight', 'love')],
  soldOut: [line('glanceSoldOut', 'sad')],
};

type Line = (typeof REMARKS)[keyof typeof REMARKS][number] | (typeof GLANCES)[keyof typeof GLANCES][number];

/** `product` and `slug` are set for glances. */
export type HelperRemark = Line & { product?: string; slug?: string };

export function remarkFor(subject: HelperSubject, draw: number) {
  if (subject.kind === 'checkout') return perhaps(subject.items > 0 ? REMARKS.checkout : [], draw);
  const { inStock, rating } = subject.facts;
  const doubted = inStock && rating !== null && rating < LOW_RATING;
  return perhaps(doubted ? REMARKS.doubt : fitting(REMARKS, subject.facts), draw);
}

export const cheerFor = (draw: number) => perhaps(REMARKS.cheer, draw);

/** A line about a product card; never the last one again, if there is another. */
export function glanceAt(facts: HelperFacts, slug: string, draw: number, lastKey?: string): HelperRemark {
  const all = fitting(GLANCES, facts);
  const lines = all.length > 1 ? all.filter(({ key }) => key !== lastKey) : all;
  return { ...lines[Math.floor(draw * lines.length)]!, product: facts.name, slug };
}

/** `understood` is undefined until a question is answered. */
export function moodOf(pending: boolean, understood: boolean | undefined) {
  if (pending) return 'thinking';
  if (understood === undefined) return 'happy';
  return understood ? 'love' : 'unsure';
}

export const shouldNudge = (places: number, units: number, dismissed: boolean) =>
  !dismissed && units === 0 && places >= PAGES_BEFORE_NUDGE;

function fitting(pools: Record<keyof typeof GLANCES, Line[]>, { inStock, onOffer, fewLeft, rating }: HelperFacts) {
  if (!inStock) return pools.soldOut;
  return [
    ...(onOffer ? pools.offer : []),
    ...(fewLeft ? pools.fewLeft : []),
    ...((rating ?? 0) >= HIGH_RATING ? pools.wellRated : []),
    ...pools.plain,
  ];
}

/** Returns undefined for draws above the chance, since they point past the pool's end. */
const perhaps = (pool: Line[], draw: number): HelperRemark | undefined =>
  pool[Math.floor((draw / REMARK_CHANCE) * pool.length)];
