import { need, paged, type Handlers } from '../handler';
import { claimsAgainst } from '../orders/claims';
import { summaryOf } from '../orders/returns';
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
};
