import { useEffect, useState } from 'react';

import type { MyChallenge } from '@/api/types/myChallenge';
import { useSession } from '@/core/session/SessionProvider';
import { stampCheerStorage, stampsStorage, type StorageSlot } from '@/core/storage/storage';
import { useStored } from '@/features/rewards/model/useStored';
import {
  bookKey,
  type Cheered,
  entriesOf,
  nextCheer,
  isCheered,
  isCount,
  readBook,
  type StampBook,
  cardsToReset,
} from '@/features/rewards/rules/stamps';

/** All cards share one stored record, so each write waits for the last one. */
let writing: Promise<unknown> = Promise.resolve();

/** The index of the first stamp that is new since the card was last shown, or null. Decided once, when `reached` is known. */
export function useFreshStamps(challengeId: string, reached: number | null) {
  const { user } = useSession();
  const stored = useStored(stampsStorage);
  const [sighting, setSighting] = useState<{ key: string; before?: number; reached: number }>();
  if (!sighting && user && stored !== undefined && reached !== null) {
    const key = bookKey(user.id, challengeId);
    setSighting({ key, before: readBook(stored, isCount)[key], reached });
  }

  useEffect(() => {
    if (sighting && sighting.before !== sighting.reached)
      enter(stampsStorage, isCount, { [sighting.key]: sighting.reached });
  }, [sighting]);

  return sighting?.before !== undefined && sighting.before < sighting.reached ? sighting.before : null;
}

/** The next card with new stamps to celebrate. They count as celebrated only after `dismiss`. */
export function useStampCheer(challenges: MyChallenge[] | undefined) {
  const { user } = useSession();
  const stored = useStored(stampCheerStorage);
  const [written, setWritten] = useState<StampBook<Cheered>>();

  useEffect(() => {
    if (written) enter(stampCheerStorage, isCheered, written);
  }, [written]);

  if (!user || !challenges || stored === undefined) return { cheer: null, dismiss: () => undefined };
  const cards = challenges.filter(({ kind }) => kind === 'stamps');
  const book = { ...readBook(stored, isCheered), ...written };
  const write = (some: MyChallenge[]) => setWritten({ ...written, ...entriesOf(user.id, some) });

  const toReset = cardsToReset(book, user.id, cards);
  if (toReset.length) write(toReset);
  const cheer = nextCheer(book, user.id, cards);
  return { cheer, dismiss: () => write(cards.filter(({ challenge_id }) => challenge_id === cheer?.challengeId)) };
}

function enter<Entry>(slot: StorageSlot, isEntry: (entry: unknown) => entry is Entry, entries: StampBook<Entry>) {
  writing = writing
    .then(slot.get)
    .then((stored) => slot.set(JSON.stringify({ ...readBook(stored, isEntry), ...entries })))
    .catch(() => null); // at worst a stamp is celebrated twice
}
