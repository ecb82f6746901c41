import { randomInt, randomUUID } from 'node:crypto';

import type { Db } from '../db';
import { Refusal } from '../handler';
import { people, type User } from '../people';
import { endSession } from '../sessions';
import { byEmail, sessionsOf } from './signIn';

/** Without those that are taken for each other when they are read out. */
const LETTERS = 'abcdefghjkmnpqrstuvwxyz23456789';

/** An account that staff make for somebody else. */
export function issueAccount(db: Db, facts: Pick<User, 'email' | 'full_name' | 'role'> & Partial<User>) {
  if (byEmail(db, facts.email)) throw new Refusal(409, 'This e-mail address has an account');
  const user: User = { ...structuredClone(people.customerWithoutPhone), id: randomUUID(), ...facts };
  db.users.set(user.id, user);
  return user;
}

/** Ends the former password, and all sessions with it. */
export function issuePassword(db: Db, user: User, { temporary = true } = {}) {
  const password = Array.from({ length: 12 }, () => LETTERS[randomInt(LETTERS.length)]).join('');
  db.passwords.set(user.id, password);
  user.must_change_password = temporary;
  signOutEverywhere(db, user);
  return password;
}

export function standDown(db: Db, user: User) {
  db.stoodDown.add(user.id);
  signOutEverywhere(db, user);
}

function signOutEverywhere(db: Db, user: User) {
  for (const session of sessionsOf(db, user)) endSession(db, session);
}
