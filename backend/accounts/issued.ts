import { randomInt, randomUUID } from 'node:crypto';

import type { Db } from '../db';
import { Refusal } from '../handler';
import { people, type User } from '../people';
import { endSession } from '../sessions';
import { byEmail, sessionsOf } from './signIn';

/** Without letters and digits that look alike, such as 1 and l. */
const LETTERS = 'abcdefghjkmnpqrstuvwxyz23456789';

/** Creates an account that somebody else will use. */
export function issueAccount(db: Db, facts: Pick<User, 'email' | 'full_name' | 'role'> & Partial<User>) {
  if (byEmail(db, facts.email)) throw new Refusal(409, 'This e-mail address has an account');
  const user: User = { ...structuredClone(people.customerWithoutPhone), id: randomUUID(), ...facts };
  db.users.set(user.id, user);
  return user;
}

/** Replaces the account's password and ends all its sessions. */
export function issuePassword(db: Db, user: User, { temporary = true } = {}) {
  const password = Array.from({ length: 12 }, () => LETTERS[randomInt(LETTERS.length)]).join('');
  db.passwords.set(user.id, password);
  user.must_change_password = temporary;
  signOutEverywhere(db, user);
  return password;
}

export function deactivate(db: Db, user: User) {
  db.deactivated.add(user.id);
  signOutEverywhere(db, user);
}

function signOutEverywhere(db: Db, user: User) {
  for (const session of sessionsOf(db, user)) endSession(db, session);
}
