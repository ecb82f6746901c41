import crypto from 'node:crypto';

import { backend } from '../backend/answer';
import { createDb } from '../backend/db';
import { fixedId } from '../backend/fixedId';
import { people } from '../backend/people';
import { giveAccess, openSession } from '../backend/sessions';
import { makeRepeatable } from './phone/engine';
import type { Visit, Visitor } from './visits';

/** A Wednesday morning, when the stores are open. */
export const BEGUN = Date.parse('2026-10-14T10:30:00-05:00');

/** Creates a backend that is the same in every run, and a phone's storage with the visitor's session. */
export function prepareVisit(who: Visitor, { prepare }: Visit) {
  let now = BEGUN;
  let ids = 0;
  makeRepeatable(globalThis, () => now);
  Object.assign(crypto, { randomUUID: () => fixedId(`tour ${++ids}`) });

  const db = createDb();
  // For a guest, records are chosen as for the customer.
  const user = db.users.get(people[who === 'guest' ? 'customer' : who].id)!;
  prepare?.(db, user);

  const stored = new Map([['varelo_installed', '1']]);
  if (who !== 'guest') {
    const session = openSession(db, user);
    stored.set('varelo_access_token', giveAccess(db, session).access_token);
    stored.set('varelo_refresh_token', session.refresh_token);
  }

  function answerAt(moment: number, request: Request) {
    now = moment;
    db.clock.advance(0); // runs the work that is due
    return backend(db)(request);
  }
  return { db, user, stored, answerAt };
}
