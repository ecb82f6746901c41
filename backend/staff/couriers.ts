/*
 * Manages courier accounts for staff: creating and deactivating them, resetting passwords and
 * handling their face photos. A courier is a user with a courier_id, and requests name that id, so
 * courierFor translates it to the user that the account and face modules work with. Deactivated
 * couriers stay among the users and are told apart by the db.deactivated set.
 */
import { randomUUID } from 'node:crypto';

import { parsePhoneNumberFromString, type CountryCode } from 'libphonenumber-js/max';

import type { CourierAccount } from '../../src/api/types/courierAccount';
import { issueAccount, issuePassword, deactivate } from '../accounts/issued';
import { announceCourier, faceOf, facePhoto, refuseFace } from '../couriers/face';
import type { Db } from '../db';
import { found, need, type Handlers } from '../handler';
import { releaseOrders } from '../orders/progress';
import type { User } from '../people';

export const handlers: Handlers = {
  listAdminCouriers({ db, user }) {
    need(user, 'couriers.manage');
    return activeCouriers(db).map((courier) => courierView(db, courier));
  },
  createAdminCourier({ body: { full_name, email, phone }, db, user }) {
    need(user, 'couriers.manage');
    // A number written without a country prefix is read as one of the shop's country and stored in
    // international form. One that can't be parsed becomes null, and the account is still created.
    const number = phone && parsePhoneNumberFromString(phone, db.shop.default_country as CountryCode)?.number;
    const facts = { full_name, email, phone: number ?? null, courier_id: randomUUID(), must_accept_agreement: true };
    const courier = issueAccount(db, { ...facts, role: 'courier' });
    announceCourier(db, courier);
    return withNewPassword(db, courier);
  },
  resetAdminCourierPassword: ({ path, db, user }) => withNewPassword(db, courierFor(db, user, path.courier_id)),
  deactivateAdminCourier({ path, db, user }) {
    // Fetched once, as all three steps need the same user: the account is closed, its orders are
    // released, and the courier is announced last, when both changes are in place.
    const courier = courierFor(db, user, path.courier_id);
    deactivate(db, courier);
    releaseOrders(db, courier);
    announceCourier(db, courier);
  },
  // Photos are looked up by user id, hence the step through courierFor, which also checks the
  // permission.
  downloadAdminCourierFace: ({ path, db, user }) =>
    facePhoto(db, courierFor(db, user, path.courier_id).id, path.file_object_id),
  refuseAdminCourierFace({ path, body, db, user }) {
    const courier = courierFor(db, user, path.courier_id);
    refuseFace(db, courier, body.note);
    return courierView(db, courier);
  },
};

/**
 * Filtering makes a new array, so sorting it doesn't disturb the stored users.
 */
const activeCouriers = (db: Db) =>
  [...db.users.values()]
    .filter(({ id, courier_id }) => courier_id && !db.deactivated.has(id))
    .sort((one, other) => one.full_name.localeCompare(other.full_name, 'es'));

/**
 * Users are keyed by their own id, so finding one by courier_id takes a scan. Deactivated couriers
 * are found too, unlike in the list above.
 */
function courierFor(db: Db, user: User, id: string) {
  need(user, 'couriers.manage');
  return found([...db.users.values()].find(({ courier_id }) => courier_id === id));
}

/**
 * In the answer, id is the courier's id and user_id the account's, whereas in User the plain id is
 * the account's. The face is looked up by the latter.
 */
function courierView(db: Db, { id, courier_id, full_name, email, phone }: User): CourierAccount {
  const { state, face_id, refusal } = faceOf(db, id);
  const account = { id: courier_id!, user_id: id, full_name, email, phone, active: !db.deactivated.has(id) };
  return { ...account, face: state, face_id, face_refusal: refusal };
}

/**
 * Issues a new password on each call, so it is meant for creation and reset, not for reading. The
 * password is handed back beside the courier and isn't part of courierView.
 */
const withNewPassword = (db: Db, courier: User) => ({
  courier: courierView(db, courier),
  temporary_password: issuePassword(db, courier),
});
