import { invoiceFee } from '../books/invoices';
import { type Charge, chargeMembership } from '../books/memberships';
import type { Voucher } from '../books/vouchers';
import { DAY } from '../clock';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import type { Scene } from '../handler';
import { people, person } from '../people';
import { apply, decide, handInPapers } from '../vendor/applications';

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
  /** Approved, and hidden since it didn't pay its membership. */
  overdue: {
    owner: person('relojes', 'Irene Tapia', 'vendor'),
    business_name: 'Relojería El Cuco',
    ruc: '1791000004001',
  },
};

type Business = keyof typeof businesses;

/** The stores' ids. */
export const applicants = Object.fromEntries(
  Object.keys(businesses).map((key) => [key, fixedId(`applicant-${key}`)]),
) as Record<Business, string>;

export function scenes(db: Db): Scene[] {
  const store = (key: Business) => db.stores.get(applicants[key])!;
  const charge = (outcome: Charge['outcome']) => chargeMembership(db, store('overdue'), outcome);
  const note = 'No vendemos bebidas alcohólicas por ahora.';
  let delayed: Voucher;
  const table: [daysAgo: number, play: () => unknown][] = [
    [102, () => complete(db, 'overdue')],
    [101, () => decide(db, store('overdue'), people.admin, { status: 'approved', commission_pct: 10 })],
    [100, () => charge('given')],
    [72, () => charge('declined')],
    [71, () => invoiceFee(db, charge('paid'))],
    [41, () => (delayed = invoiceFee(db, charge('paid')))],
    // The played tax authority answers at once, so one that it sits on is made by hand.
    [40, () => Object.assign(delayed, { status: 'received', authorized_at: null, mailed_at: null })],
    [9, () => complete(db, 'rejected')],
    [8, () => decide(db, store('rejected'), people.admin, { status: 'rejected', note })],
    [2, () => complete(db, 'complete')],
    [1, () => applies(db, 'bare')],
  ];
  return table.map(([daysAgo, play]) => ({ ago: daysAgo * DAY, play }));
}

function applies(db: Db, key: Business) {
  const { owner, ...business } = businesses[key];
  const account = db.users.get(owner.id) ?? structuredClone(owner);
  db.users.set(account.id, account);
  return apply(db, account, { ...business, phone: '0993334455' }, applicants[key]);
}

function complete(db: Db, key: Business) {
  const store = applies(db, key);
  store.pickup = { line: 'Montalvo y Colón', reference: 'Local con toldo', latitude: -3.004, longitude: -78.146 };
  handInPapers(db, store);
}
