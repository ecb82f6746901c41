import { useEffect, useState } from 'react';

import type { MyChallenge } from '@/api/types/myChallenge';
import { useSession } from '@/core/session/SessionProvider';
import { stampCheerStorage, stampsStorage, type StorageSlot } from '@/core/storage/storage';
import { useStored } from '@/features/rewards/model/useStored';
import {
  bookKey,
  type Cheered,
  entriesOf,
  firstGain,
  isCheered,
  isCount,
  readBook,
  type StampBook,
  startingAnew,
} from '@/features/rewards/rules/stamps';

/** Every card writes its own entry into one book, so each write waits for the last. */
let writing: Promise<unknown> = Promise.resolve();

/** The place of the first stamp that landed since the card was last shown; decided once, when `reached` is known. */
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

/** The stamps that are still to be celebrated, card by card; only `dismiss` writes them down. */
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

  const anew = startingAnew(book, user.id, cards);
  if (anew.length) write(anew);
  const cheer = firstGain(book, user.id, cards);
  return { cheer, dismiss: () => write(cards.filter(({ challenge_id }) => challenge_id === cheer?.challengeId)) };
}

function enter<Entry>(slot: StorageSlot, isEntry: (entry: unknown) => entry is Entry, entries: StampBook<Entry>) {
  writing = writing
    .then(slot.get)
    .then((stored) => slot.set(JSON.stringify({ ...readBook(stored, isEntry), ...entries })))
    .catch(() => null); // at worst a stamp is shown twice
}
