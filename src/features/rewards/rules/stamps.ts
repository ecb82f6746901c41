import type { MyChallenge } from '@/api/types/myChallenge';
import { parseJson } from '@/core/server/parseJson';

/** A card with more stamps is drawn as a progress bar. */
export const STAMPS_DRAWN = 10;
/** The stamp's scale and tilt before it comes down, and its scale at the impact. */
export const STAMP_PRESS = { from: 2.2, squash: 0.9, tilt: -18 };

/** The stamps that this device has already shown or celebrated, by account and challenge. */
export type StampBook<Entry> = Partial<Record<string, Entry>>;
export type Cheered = { total: number; wins: number };
export type StampGain = NonNullable<ReturnType<typeof nextCheer>>;

export const bookKey = (userId: string, challengeId: string) => `${userId}:${challengeId}`;

export const isCount = (entry: unknown): entry is number => Number.isFinite(entry);

export function isCheered(entry: unknown): entry is Cheered {
  const { total, wins } = (entry ?? {}) as Partial<Cheered>;
  return isCount(total) && isCount(wins);
}

/** Skips invalid entries. */
export function readBook<Entry>(text: string | null, isEntry: (entry: unknown) => entry is Entry): StampBook<Entry> {
  const stored = parseJson(text);
  if (!stored || typeof stored !== 'object' || Array.isArray(stored)) return {};
  return Object.fromEntries(Object.entries(stored).filter(([, entry]) => isEntry(entry)));
}

/** `total` includes the stamps of earlier, full cards. */
const cheeredOf = ({ wins, goal, reached }: MyChallenge): Cheered => ({ total: wins * goal + reached, wins });

export const entriesOf = (userId: string, cards: MyChallenge[]): StampBook<Cheered> =>
  Object.fromEntries(cards.map((card) => [bookKey(userId, card.challenge_id), cheeredOf(card)]));

/** Cards that are new on this device, or have fewer stamps than before: these are stored without a celebration. */
export const cardsToReset = (book: StampBook<Cheered>, userId: string, cards: MyChallenge[]) =>
  cards.filter((card) => cheeredOf(card).total < (book[bookKey(userId, card.challenge_id)]?.total ?? Infinity));

export function nextCheer(book: StampBook<Cheered>, userId: string, cards: MyChallenge[]) {
  for (const card of cards) {
    const { challenge_id: challengeId, prize, goal } = card;
    const { total, wins } = cheeredOf(card);
    const before = book[bookKey(userId, challengeId)];
    if (!before || total <= before.total) continue;
    const completed = wins > before.wins;
    return {
      challengeId,
      prize,
      goal,
      stamped: completed ? goal : card.reached,
      gained: total - before.total,
      completed,
      winnable: card.may_win && card.left !== 0,
      key: `${challengeId}:${total}`,
    };
  }
  return null;
}
