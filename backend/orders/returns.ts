import type { ReturnClaim } from '../../src/api/types/returnClaim';
import type { ReturnClaimSummary } from '../../src/api/types/returnClaimSummary';
import type { Db } from '../db';
import { found, paged, Refusal, type Context, type Handlers } from '../handler';
import { amount, sum } from '../money';
import { nameOf, type User } from '../people';
import { keepPhoto } from '../photos';
import { matchesSearch } from '../words';
import { announceClaim, claimReasons, nextSteps, openClaim, refundableOf, subjectOf, type Claim } from './claims';
import { priceOf } from './order';
import { lineOf } from './view';

export const tables = () => ({ returns: new Map<string, Claim>() });

export const handlers: Handlers = {
  listReturnReasons: () => claimReasons,
  listReturns: ({ db, user }) => claimsOf(db, user).map((claim) => summaryOf(db, claim)),
  readReturn: (context) => claimView(context, ownClaim(context.db, context.user, context.path.return_request_id)),

  openReturn: (context) => claimView(context, openClaim(context.db, context.user, context.body)),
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
    return claimPhoto(db, claim, path.file_object_id);
  },
};

export function claimPhoto(db: Db, { photos }: Claim, id: string) {
  found(photos.find(({ file_object_id }) => file_object_id === id));
  return found(db.photos.get(id));
}

/** The latest first. */
const claimsOf = (db: Db, user: User) =>
  [...db.returns.values()].filter(({ user_id }) => user_id === user.id).toReversed();

const ownClaim = (db: Db, user: User, id: string) => found(claimsOf(db, user).find((claim) => claim.id === id));

const takesPhotos = (db: Db, { status, photos }: Claim) =>
  status === 'requested' && photos.length < db.shop.return_photos;

export function claimsPage(
  db: Db,
  claims: Claim[],
  query: { status: string; search: string; page: number; per_page: number },
) {
  const rows = claims
    .map((claim) => summaryOf(db, claim))
    .filter(({ status }) => !query.status || status === query.status)
    .filter((claim) => matchesSearch(query.search, `${claim.order_number} ${claim.customer_name ?? ''}`));
  return paged(rows, query);
}

function summaryOf(db: Db, claim: Claim): ReturnClaimSummary {
  const { order, part, items, reason } = subjectOf(db, claim);
  return {
    return_request_id: claim.id,
    suborder_id: claim.suborder_id,
    order_number: order.number,
    vendor_name: db.stores.get(part.vendor_id)!.name,
    customer_name: nameOf(db, claim.user_id),
    status: claim.status,
    reason_label: reason.label,
    rejection_note: claim.rejection_note,
    created_at: claim.created_at,
    item_count: sum(items, ({ quantity }) => quantity),
  };
}

export function claimView(context: Context, claim: Claim): ReturnClaim {
  const { db } = context;
  const { part, items, reason } = subjectOf(db, claim);
  return {
    ...summaryOf(db, claim),
    order_id: claim.order_id,
    reason_code: reason.code,
    note: claim.note,
    currency: db.shop.currency,
    refund_amount: claim.refund === null ? null : amount(claim.refund),
    refundable: amount(refundableOf(db, claim)),
    next_steps: nextSteps[claim.status],
    takes_photos: takesPhotos(db, claim),
    resolved_at: claim.resolved_at,
    delivered_at: part.delivered_at,
    store_total: amount(priceOf(part.items)),
    items: items.map((item) => lineOf(context, item)),
    photos: claim.photos,
    package_photos: part.package_photos,
  };
}
