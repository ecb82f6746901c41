/*
 * Builds the past of eight businesses that applied to sell, each left at a different point between
 * a bare application and a closed account. Scenes pair an age with an action that drives the
 * application, membership and closure functions or edits their records directly. The actions share
 * the database and one voucher, so they have to play from oldest to newest: a store can be
 * approved only after its application, and suspended only after its approval.
 */
import { closeAccount } from '../accounts/closure';
import { invoiceFee } from '../books/invoices';
import { type Charge, chargeMembership } from '../books/memberships';
import type { Voucher } from '../books/vouchers';
import { DAY } from '../clock';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import type { Scene } from '../handler';
import { people, person } from '../people';
import { apply, decide, handInPapers } from '../vendor/applications';
import { ownerOf } from '../vendor/owners';

/**
 * Each key also goes into the store's fixed id, so renaming one changes that id.
 */
const businesses = {
  bare: { owner: people.vendorWithoutStore, business_name: 'Hornado Don Hugo', ruc: '1791000001001' },
  complete: {
    owner: person('quesos', 'Marta Illescas', 'vendor'),
    business_name: 'Quesos del Cerro',
    ruc: '1791000002001',
  },
  rejected: {
    owner: person('licores', 'Saúl Peña', 'vendor'),
    business_name: 'Licorera La Ronda',
    ruc: '1791000003001',
  },
  /** Approved, and hidden because it hasn't paid for its membership. */
  overdue: {
    owner: person('relojes', 'Irene Tapia', 'vendor'),
    business_name: 'Relojería El Cuco',
    ruc: '1791000004001',
  },
  unplaced: {
    owner: person('vivero', 'Teresa Ulloa', 'vendor'),
    business_name: 'Vivero Los Geranios',
    ruc: '1791000005001',
  },
  /** The tax registry warns about it, and the file of one of its documents is missing. */
  doubtful: {
    owner: person('celulares', 'Wilson Barros', 'vendor'),
    business_name: 'Celulares Express',
    ruc: '1791000006001',
  },
  suspended: {
    owner: person('motos', 'Édison Lema', 'vendor'),
    business_name: 'Motorepuestos El Rayo',
    ruc: '1791000007001',
  },
  /** Its owner has closed the account. */
  abandoned: {
    owner: person('dulces', 'Blanca Ordóñez', 'vendor'),
    business_name: 'Dulces de la Abuela',
    ruc: '1791000008001',
  },
};

type Business = keyof typeof businesses;

/** The ids of their stores. */
export const applicants = Object.fromEntries(
  Object.keys(businesses).map((key) => [key, fixedId(`applicant-${key}`)]),
) as Record<Business, string>;

export function scenes(db: Db): Scene[] {
  // Looks the store up only when a scene plays, because it doesn't exist until its application has
  // been made.
  const store = (key: Business) => db.stores.get(applicants[key])!;
  const charge = (outcome: Charge['outcome']) => chargeMembership(db, store('overdue'), outcome);
  const note = 'No vendemos bebidas alcohólicas por ahora.';
  // Set by the scene of 41 days ago and changed by the one of 40 days ago.
  let delayed: Voucher;
  const table: [daysAgo: number, play: () => unknown][] = [
    [102, () => complete(db, 'overdue')],
    [101, () => decide(db, store('overdue'), people.admin, { status: 'approved', commission_pct: 10 })],
    [100, () => charge('given')],
    [72, () => charge('declined')],
    [71, () => invoiceFee(db, charge('paid'))],
    [41, () => (delayed = invoiceFee(db, charge('paid')))],
    // The simulated tax authority always answers, so an invoice without an answer is made by hand.
    [40, () => Object.assign(delayed, { status: 'received', authorized_at: null, mailed_at: null })],
    [30, () => decide(db, complete(db, 'suspended'), people.admin, { status: 'approved' })],
    [25, () => decide(db, complete(db, 'abandoned'), people.admin, { status: 'approved' })],
    [20, () => closeAccount(db, ownerOf(db, applicants.abandoned))],
    [
      15,
      () => decide(db, store('suspended'), people.admin, { status: 'suspended', note: 'Tres pedidos sin atender.' }),
    ],
    [9, () => complete(db, 'rejected')],
    [8, () => decide(db, store('rejected'), people.admin, { status: 'rejected', note })],
    [4, () => handInPapers(db, applies(db, 'unplaced'))],
    [3, () => db.papers.delete(db.applications.get(complete(db, 'doubtful').id)!.documents[1]!.file_object_id)],
    [2, () => complete(db, 'complete')],
    [1, () => applies(db, 'bare')],
  ];
  return table.map(([daysAgo, play]) => ({ ago: daysAgo * DAY, play }));
}

/**
 * Reuses the owner's account if the database has one. Otherwise it stores a clone, so that changes
 * to the account don't reach the constant above, which outlives a single database. The store gets
 * its id from applicants, which is how later scenes find it.
 */
function applies(db: Db, key: Business) {
  const { owner, ...business } = businesses[key];
  const account = db.users.get(owner.id) ?? structuredClone(owner);
  db.users.set(account.id, account);
  return apply(db, account, { ...business, phone: '0993334455' }, applicants[key]);
}

/**
 * Sets the pickup place before the papers are handed in, a step that the unplaced business goes
 * without. Returns the store so that a scene can decide on it at once.
 */
function complete(db: Db, key: Business) {
  const store = applies(db, key);
  store.pickup = { line: 'Montalvo y Colón', reference: 'Local con toldo', latitude: -3.004, longitude: -78.146 };
  handInPapers(db, store);
  return store;
}
