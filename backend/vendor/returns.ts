import type { Db } from '../db';
import { found, need, type Handlers } from '../handler';
import { claimsAgainst } from '../orders/claims';
import { claimPhoto, claimView, claimsPage } from '../orders/returns';
import type { User } from '../people';

export const handlers: Handlers = {
  listVendorReturns({ db, user, query }) {
    need(user, 'vendor');
    return claimsPage(db, claimsAgainst(db, user.vendor_id), query);
  },
  getVendorReturn: (context) =>
    claimView(context, claimAgainst(context.db, context.user, context.path.return_request_id)),
  downloadVendorReturnPhoto: ({ db, user, path }) =>
    claimPhoto(db, claimAgainst(db, user, path.return_request_id), path.file_object_id),
};

function claimAgainst(db: Db, user: User, id: string) {
  need(user, 'vendor');
  return found(claimsAgainst(db, user.vendor_id).find((claim) => claim.id === id));
}
