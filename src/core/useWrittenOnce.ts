import { useState } from 'react';

import { isDoubted, leftInDoubt, raiseDoubt } from '@/core/failure';
import { same } from '@/core/same';
import { sessionNumber } from '@/core/session/sessionNumber';

export type Write<Answer, Found = unknown> = {
  /** Tells this write from others that the hook sends beside it: the record that it changes, or the step that it takes. */
  what: unknown;
  /** What the backend gets, where a second try may say something else. */
  sent?: unknown;
  send: () => Promise<Answer>;
  /**
   * Asks the backend, after a lost answer, for what this write leaves behind; anything falsy says that it isn't there.
   * It may rest on nothing that changes after the press. "again" is for a write that may simply be repeated.
   */
  arrived?: 'again' | (() => Promise<Found>);
  /** Makes the second try out of what a first one with other words has left; without this, it is refused. */
  otherwise?: (found: NonNullable<Found>) => Promise<Answer | NonNullable<Found>>;
  /** Remembers what was left in doubt for longer than the page lives. */
  doubts?: Doubts;
};

/** What the backend would have answered to a second try. */
export const alreadyRecorded = () => Object.assign(new Error('An earlier try was recorded'), { status: 409 });

type Doubt = {
  failure: unknown;
  sent: unknown;
  look: () => Promise<unknown>;
  /** What is found may hold the words of an earlier try. */
  mixed?: boolean;
  session: number;
};

/** By what was written. */
export type Doubts = Map<unknown, Doubt>;

/**
 * For writes that the backend would refuse or do again if they were repeated. One that got no answer is looked for, at
 * once and before a second try, and counts as done when it is found. A press is a second try while the failure of the
 * first is on view. Later it is one only if it sends the same, and the page hasn't been read since (`outOfDate`). Any
 * other press is a new write.
 */
export function useWrittenOnce(outOfDate = () => false) {
  const [own] = useState((): Doubts => new Map());

  return async <Answer, Found = never>(write: Write<Answer, Found>) => {
    const { what, sent, send, arrived, otherwise, doubts = own } = write;
    type Done = Answer | NonNullable<Found>;
    const session = sessionNumber();
    const doubt = (failure: unknown, tried: Pick<Doubt, 'sent' | 'look' | 'mixed'>): never => {
      doubts.set(what, { ...tried, failure, session });
      raiseDoubt(failure);
      throw failure;
    };

    const first = doubts.get(what);
    doubts.delete(what);
    const alike = same(first?.sent, sent);
    if (first?.session === session && (isDoubted(first.failure) || (alike && outOfDate()))) {
      const found = await first.look().catch((failure: unknown) => doubt(failure, first));
      if (found && alike && !first.mixed) return found as Done;
      if (found && !otherwise) throw alreadyRecorded();
      if (found)
        return otherwise!(found as NonNullable<Found>).catch((failure: unknown) =>
          doubt(failure, { sent, look: async () => found, mixed: true }),
        );
    }

    return send().catch(async (failure: unknown): Promise<Done> => {
      // Whoever has signed in meanwhile would get what another account has written.
      if (!leftInDoubt(failure) || !arrived || session !== sessionNumber()) throw failure;
      if (arrived === 'again') return send();
      return (await arrived().catch(() => null)) || doubt(failure, { sent, look: arrived });
    });
  };
}
