import { parsePhoneNumberFromString, type CountryCode } from 'libphonenumber-js/max';

import { addressOf } from '../addressOf';
import type { Db } from '../db';
import { found, Refusal, refusal, type Handlers, type Page } from '../handler';
import { announcePerson } from '../orders/order';
import type { User } from '../people';
import { keepPhoto } from '../photos';
import { passwordOf } from './signIn';

export const handlers: Handlers = {
  readMe: ({ user }) => user,

  acceptAgreement: ({ user, db }) => change(db, user, { must_accept_agreement: false }),
  acceptPolicies: ({ user, db }) => change(db, user, { must_accept_policies: false }),

  changeOwnPhone({ body, user, db }) {
    const number = parsePhoneNumberFromString(body.phone, db.shop.default_country as CountryCode);
    if (!number?.isValid()) throw refusal(422, 'phone', 'phone');
    const phone = number.number;
    const changed = change(db, user, { phone, phone_verified: phone === user.phone && user.phone_verified });
    db.signal(user.id, { entity: 'phone_check', id: user.id });
    announcePerson(db, user);
    return changed;
  },

  replaceAvatar({ body, user, db, headers }) {
    const { file_object_id } = keepPhoto(db, body.file);
    return change(db, user, { avatar_url: addressOf(headers, `/avatars/${file_object_id}`) });
  },

  changeOwnPassword({ body, user, db }) {
    if (body.current_password !== passwordOf(db, user)) throw new Refusal(403, 'Wrong password');
    db.passwords.set(user.id, body.new_password);
    change(db, user, { must_change_password: false });
  },
};

export const pages: Page[] = [
  {
    pattern: '/avatars/{id}',
    answer(_, db, { id = '' }) {
      found([...db.users.values()].find(({ avatar_url }) => avatar_url?.endsWith(`/avatars/${id}`)));
      return new Response(found(db.photos.get(id)));
    },
  },
];

/** Signals the change to the staff, who see couriers and store owners in their lists. */
function change(db: Db, user: User, changes: Partial<User>) {
  Object.assign(user, changes);
  const staff = (one: User) => one.permissions.length > 0;
  if (user.courier_id) db.signal(staff, { entity: 'admin_couriers', id: user.courier_id });
  if (user.vendor_id) db.signal(staff, { entity: 'admin_vendors', id: user.vendor_id });
  return user;
}
