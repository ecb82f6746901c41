import { useState } from 'react';

import { leftInDoubt } from '@/core/failure';
import { same } from '@/core/same';
import { sessionNumber } from '@/core/session/sessionNumber';

export type Write<Answer, Found = unknown> = {
  /** Tells this write from the hook's others: the record that it changes, or the step that it takes. */
  what: unknown;
  /** What the backend gets, where a second try may say something else. */
  sent?: unknown;
  send: () => Promise<Answer>;
  /**
   * Asks the backend, after a lost answer, for what this write leaves behind; anything falsy says that it isn't there.
   * "again" is for a write that may simply be repeated.
   */
  arrived?: 'again' | (() => Promise<Found>);
};

/** An earlier try is on record, and it said something else. */
export class RecordedOtherwise extends Error {
  /** What the backend would have answered. */
  readonly status = 409;

  constructor(readonly found: unknown) {
    super('An earlier try was recorded');
  }
}

/**
 * For writes that the backend would refuse or do again if they were repeated. One that got no answer is looked for, at
 * once and before the next try of the same `what`, and counts as done when it is found.
 */
export function useWrittenOnce() {
  const [doubted] = useState(() => new Map<unknown, Required<Pick<Write<unknown>, 'sent'>> & { look: Look }>());

  return async <Answer, Found = never>({ what, sent, send, arrived }: Write<Answer, Found>) => {
    const earlier = doubted.get(what);
    const recorded = await earlier?.look();
    doubted.delete(what);
    if (recorded && !same(earlier?.sent, sent)) throw new RecordedOtherwise(recorded);
    if (recorded) return recorded as NonNullable<Found>;

    const begun = sessionNumber();
    return send().catch(async (failure: unknown) => {
      // Whoever has signed in meanwhile would get what another account has written.
      if (!leftInDoubt(failure) || !arrived || begun !== sessionNumber()) throw failure;
      if (arrived === 'again') return send();
      doubted.set(what, { sent, look: arrived });
      const found = await arrived().catch(() => null);
      if (!found) throw failure;
      doubted.delete(what);
      return found;
    });
  };
}

type Look = () => Promise<unknown>;
