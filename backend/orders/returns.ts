import { randomUUID } from 'node:crypto';

import type { ReturnClaim } from '../../src/api/types/returnClaim';
import type { ReturnClaimFields } from '../../src/api/types/returnClaimFields';
import type { ReturnClaimSummary } from '../../src/api/types/returnClaimSummary';
import type { ReturnStatus } from '../../src/api/types/returnStatus';
import type { StoredFile } from '../../src/api/types/storedFile';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import { found, Refusal, refusal, type Asked, type Handlers } from '../handler';
import { amount } from '../money';
import { people, type User } from '../people';
import { keepPhoto } from '../photos';
import { ordersOf, partTotal } from './order';
import { pastOrders } from './seedOrders';
import { canClaim, lineOf } from './view';

type Claim = {
  id: string;
  user_id: string;
  order_id: string;
  suborder_id: string;
  status: ReturnStatus;
  reason_id: string;
  note: string | null;
  rejection_note: string | null;
  /** In cents. */
  refund: number | null;
  created_at: string;
  resolved_at: string | null;
  /** How many units of which line. */
  claimed: Map<string, number>;
  photos: StoredFile[];
};

export const tables = () => ({ returns: new Map<string, Claim>() });

const reasons = [
  { code: 'defective', label: 'Llegó dañado o no funciona' },
  { code: 'wrong_product', label: 'No es lo que pedí' },
  { code: 'incomplete', label: 'Llegó incompleto' },
  { code: 'regret', label: 'Ya no lo quiero' },
].map((reason) => ({ reason_id: fixedId(`return/${reason.code}`), ...reason }));

/** Where the staff may move a claim to; one that leads nowhere is settled. */
const nextSteps: Record<ReturnStatus, ReturnStatus[]> = {
  requested: ['approved', 'rejected'],
  approved: ['picked_up'],
  picked_up: ['refunded'],
  rejected: [],
  refunded: [],
};

export function seed(db: Db) {
  const [part] = db.orders.get(pastOrders.delivered)!.parts;
  open(db, people.customer, {
    suborder_id: part!.id,
    reason_id: reasons[0]!.reason_id,
    note: 'Uno llegó golpeado.',
    items: [{ order_item_id: part!.items[0]!.id, quantity: 1 }],
  });
}

export const handlers: Handlers = {
  listReturnReasons: () => reasons,
  listReturns: ({ db, user }) => claimsOf(db, user).map((claim) => summaryOf(db, claim)),
  readReturn: (asked) => shown(asked, ownClaim(asked.db, asked.user, asked.path.return_request_id)),

  openReturn: (asked) => shown(asked, open(asked.db, asked.user, asked.body)),
  addReturnPhoto({ db, user, path, body }) {
    const claim = ownClaim(db, user, path.return_request_id);
    if (!takesPhotos(db, claim)) throw new Refusal(409, 'Takes no more photos');
    const photo = keepPhoto(db, body.file);
    claim.photos.push(photo);
    announceClaim(db, claim);
    return photo;
  },
  downloadReturnPhoto({ db, user, path }) {
    const reviews = user.permissions.includes('returns.read');
    const claim = reviews ? found(db.returns.get(path.return_request_id)) : ownClaim(db, user, path.return_request_id);
    const photo = found(claim.photos.find(({ file_object_id }) => file_object_id === path.file_object_id));
    return found(db.photos.get(photo.file_object_id));
  },
};

function open(db: Db, user: User, { suborder_id, reason_id, note = null, items }: ReturnClaimFields) {
  const order = found(ordersOf(db, user).find(({ parts }) => parts.some(({ id }) => id === suborder_id)));
  const part = order.parts.find(({ id }) => id === suborder_id)!;
  if (!canClaim(db, part)) throw new Refusal(409, 'No longer takes a return');
  if (!reasons.some((reason) => reason.reason_id === reason_id)) throw refusal(422, 'reason', 'reason_id');
  const claimed = new Map<string, number>();
  for (const { order_item_id, quantity } of items) {
    const units = (claimed.get(order_item_id) ?? 0) + quantity;
    const bought = part.items.find(({ id }) => id === order_item_id)?.quantity ?? 0;
    if (units > bought) throw refusal(422, 'quantity', 'items');
    claimed.set(order_item_id, units);
  }

  const claim: Claim = {
    id: randomUUID(),
    user_id: user.id,
    order_id: order.id,
    suborder_id,
    status: 'requested',
    reason_id,
    note,
    rejection_note: null,
    refund: null,
    created_at: db.clock.text(),
    resolved_at: null,
    claimed,
    photos: [],
  };
  db.returns.set(claim.id, claim);
  db.signal(user.id, { entity: 'order', id: order.id });
  announceClaim(db, claim);
  return claim;
}

export const isOpen = ({ status }: Claim) => nextSteps[status].length > 0;

/** The latest first. */
const claimsOf = (db: Db, user: User) =>
  [...db.returns.values()].filter(({ user_id }) => user_id === user.id).toReversed();

/** What customers claim of one store, the latest first. */
export const claimsAgainst = (db: Db, store: string | null) =>
  [...db.returns.values()].filter((claim) => soldIn(db, claim).part.vendor_id === store).toReversed();

const ownClaim = (db: Db, user: User, id: string) => found(claimsOf(db, user).find((claim) => claim.id === id));

const takesPhotos = (db: Db, { status, photos }: Claim) =>
  status === 'requested' && photos.length < db.shop.return_photos;

/** Tells the customer, the store and the staff who review returns. */
function announceClaim(db: Db, claim: Claim) {
  const { id, user_id } = claim;
  const { part } = soldIn(db, claim);
  db.signal(user_id, { entity: 'returns', id });
  db.signal((user) => user.vendor_id === part.vendor_id, { entity: 'vendor_returns', id });
  db.signal((user) => user.permissions.includes('returns.read'), { entity: 'admin_returns', id });
}

function soldIn(db: Db, { order_id, suborder_id }: Claim) {
  const order = db.orders.get(order_id)!;
  const part = order.parts.find(({ id }) => id === suborder_id)!;
  return { order, part, store: db.stores.get(part.vendor_id)! };
}

export function summaryOf(db: Db, claim: Claim): ReturnClaimSummary {
  const { order, store } = soldIn(db, claim);
  return {
    return_request_id: claim.id,
    suborder_id: claim.suborder_id,
    order_number: order.number,
    vendor_name: store.name,
    customer_name: db.users.get(claim.user_id)?.full_name ?? null,
    status: claim.status,
    reason_label: reasons.find(({ reason_id }) => reason_id === claim.reason_id)!.label,
    rejection_note: claim.rejection_note,
    created_at: claim.created_at,
    item_count: [...claim.claimed.values()].reduce((sum, units) => sum + units, 0),
  };
}

function shown(asked: Asked, claim: Claim): ReturnClaim {
  const { db } = asked;
  const { part } = soldIn(db, claim);
  const items = part.items
    .filter(({ id }) => claim.claimed.has(id))
    .map((item) => ({ ...item, quantity: claim.claimed.get(item.id)! }));
  return {
    ...summaryOf(db, claim),
    order_id: claim.order_id,
    reason_code: reasons.find(({ reason_id }) => reason_id === claim.reason_id)!.code,
    note: claim.note,
    currency: db.shop.currency,
    refund_amount: claim.refund === null ? null : amount(claim.refund),
    refundable: amount(partTotal({ items })),
    next_steps: nextSteps[claim.status],
    takes_photos: takesPhotos(db, claim),
    resolved_at: claim.resolved_at,
    delivered_at: part.delivered_at,
    store_total: amount(partTotal(part)),
    items: items.map((item) => lineOf(asked, item)),
    photos: claim.photos,
    package_photos: part.package_photos,
  };
}
