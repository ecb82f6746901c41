import { randomUUID } from 'node:crypto';

import { parsePhoneNumberFromString } from 'libphonenumber-js/max';

import type { ClosureBlocker } from '../../src/api/types/closureBlocker';
import type { Db } from '../db';
import { found, Refusal, refusal, type Handlers, type Page } from '../handler';
import type { User } from '../people';
import { endSession } from '../sessions';
import { passwordOf } from './signIn';

export const tables = () => ({
  avatars: new Map<string, Blob>(),
  /** Other rooms say here what keeps an account open, and erase what is theirs when it closes. */
  closure: {
    blockers: [] as ((user: User) => ClosureBlocker[])[],
    erasing: [] as ((user: User) => void)[],
  },
});

export const handlers: Handlers = {
  readMe: ({ user }) => user,

  acceptAgreement: ({ user, db }) => change(db, user, { must_accept_agreement: false }),
  acceptPolicies: ({ user, db }) => change(db, user, { must_accept_policies: false }),

  changeOwnPhone({ body, user, db }) {
    const number = parsePhoneNumberFromString(body.phone, 'EC');
    if (!number?.isValid()) throw refusal(422, 'phone', 'phone');
    const phone = number.number;
    return change(db, user, { phone, phone_verified: phone === user.phone && user.phone_verified });
  },

  replaceAvatar({ body, user, db, headers }) {
    const picture = body.file as Blob;
    if (!picture.type.startsWith('image/')) throw refusal(422, 'file_type', 'file');
    const id = randomUUID();
    db.avatars.set(id, picture);
    const avatar_url = `http://${headers.get('host') ?? 'localhost:8000'}/avatars/${id}`;
    return change(db, user, { avatar_url });
  },

  changeOwnPassword({ body, user, db }) {
    if (body.current_password !== passwordOf(db, user)) throw new Refusal(403, 'Wrong password');
    db.passwords.set(user.id, body.new_password);
    change(db, user, { must_change_password: false });
  },

  readAccountClosure: ({ user, db }) => ({ blockers: blockersOf(db, user) }),
  closeOwnAccount({ user, db }) {
    if (user.role !== 'customer' && user.role !== 'vendor') throw new Refusal(403, 'Not allowed');
    if (blockersOf(db, user).length) throw new Refusal(409, 'Something is still open');
    for (const erase of db.closure.erasing) erase(user);
    for (const session of db.sessions.values()) if (session.user_id === user.id) endSession(db, session);
    change(db, user, { email: `${user.id}@closed.varelo.test`, full_name: '', phone: null, avatar_url: null });
  },
};

export const pages: Page[] = [
  { pattern: '/avatars/{id}', answer: (_, db, { id = '' }) => new Response(found(db.avatars.get(id))) },
];

const blockersOf = (db: Db, user: User) => db.closure.blockers.flatMap((ask) => ask(user));

/** Staff see the people they work with. */
function change(db: Db, user: User, changes: Partial<User>) {
  Object.assign(user, changes);
  const staff = (one: User) => one.permissions.length > 0;
  if (user.courier_id) db.signal(staff, { entity: 'admin_couriers', id: user.courier_id });
  if (user.vendor_id) db.signal(staff, { entity: 'admin_vendors', id: user.vendor_id });
  return user;
}
