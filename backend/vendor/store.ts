import { addressOf } from '../addressOf';
import { openingOf } from '../catalogue/opening';
import type { Store } from '../catalogue/stores';
import { DAY } from '../clock';
import type { Db } from '../db';
import { type Context, found, type Handlers, type Page, refusal } from '../handler';
import type { User } from '../people';
import { keepPhoto } from '../photos';
import { daysLater, midnightOf, todayOf } from '../zone';
import { storeOf } from './storeOf';

/** A store without hours stays closed until its owner opens it again. */
const UNTIL_FURTHER_NOTICE = 3650 * DAY;

export const handlers: Handlers = {
  readVendorHours: ({ db, user }) => storeOf(db, user).hours,
  writeVendorHours({ db, user, body: { week = [] } }) {
    const store = storeOf(db, user);
    if (week.some(({ opens_at, closes_at }) => closes_at <= opens_at)) throw refusal(422, 'span', 'week');
    store.hours = week;
    if (isClosedEarly(db, store)) closeEarly(db, store);
    announceOpening(db, store);
    return store.hours;
  },

  readVendorClosing: ({ db, user }) => openingView(db, storeOf(db, user)),
  closeVendorEarly({ db, user }) {
    const store = storeOf(db, user);
    if (openingOf(db, store).open_now) closeEarly(db, store);
    announceOpening(db, store);
    return openingView(db, store);
  },
  reopenVendor({ db, user }) {
    const store = Object.assign(storeOf(db, user), { closed_until: null });
    announceOpening(db, store);
    return openingView(db, store);
  },

  readVendorFace: (context) => face(context),
  replaceVendorLogo: (context) =>
    face(context, () => ({ logo: `/logos/${keepPhoto(context.db, context.body.file).file_object_id}` })),
  removeVendorLogo: (context) => face(context, () => ({ logo: null })),
  paintVendorStore: (context) => face(context, () => ({ colors: context.body.colors })),
};

export const pages: Page[] = [
  {
    pattern: '/logos/{id}',
    answer(_, db, { id = '' }) {
      found([...db.stores.values()].find(({ logo }) => logo === `/logos/${id}`));
      return new Response(found(db.photos.get(id)));
    },
  },
];

const isClosedEarly = (db: Db, { closed_until }: Store) => !!closed_until && db.clock.isWithin(null, closed_until);

/** Closes the store for the rest of the day. */
function closeEarly(db: Db, store: Store) {
  store.closed_until = store.hours.length
    ? new Date(midnightOf(db, daysLater(todayOf(db), 1))).toISOString()
    : db.clock.text(UNTIL_FURTHER_NOTICE);
}

/** Couriers are only offered orders from open stores. */
const announceOpening = (db: Db, { id }: Store) =>
  db.signal((user) => user.role === 'courier', { entity: 'courier_pool', id });

const openingView = (db: Db, store: Store) => ({
  ...openingOf(db, store),
  closed_until: isClosedEarly(db, store) ? store.closed_until : null,
});

function face({ db, user, headers }: Context & { user: User }, change?: () => Partial<Store>) {
  const { name, slug, logo, colors } = Object.assign(storeOf(db, user), change?.());
  return { name, slug, logo_url: logo && addressOf(headers, logo), colors };
}
