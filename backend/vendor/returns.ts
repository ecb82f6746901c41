import type { Db } from '../db';
import { found, need, paged, type Handlers } from '../handler';
import { claimsAgainst } from '../orders/claims';
import { claimPhoto, shownClaim, summaryOf } from '../orders/returns';
import type { User } from '../people';
import { wordsOf, matches } from '../words';

export const handlers: Handlers = {
  listVendorReturns({ db, user, query }) {
    need(user, 'vendor');
    const words = wordsOf(query.search);
    const claims = claimsAgainst(db, user.vendor_id)
      .map((claim) => summaryOf(db, claim))
      .filter(({ status }) => !query.status || status === query.status)
      .filter((claim) => matches(words, `${claim.order_number} ${claim.customer_name}`) === words.length);
    return paged(claims, query);
  },
  getVendorReturn: (asked) => shownClaim(asked, claimAgainst(asked.db, asked.user, asked.path.return_request_id)),
  downloadVendorReturnPhoto: ({ db, user, path }) =>
    claimPhoto(db, claimAgainst(db, user, path.return_request_id), path.file_object_id),
};

function claimAgainst(db: Db, user: User, id: string) {
  need(user, 'vendor');
  return found(claimsAgainst(db, user.vendor_id).find((claim) => claim.id === id));
}
