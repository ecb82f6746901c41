import { useState } from 'react';

import type { BuyerCorrection } from '@/api/types/buyerCorrection';
import type { Voucher } from '@/api/types/voucher';
import { useBuyerDraft } from '@/features/invoicing/model/useBuyerDraft';
import { billingBody, billingDraftOf } from '@/features/invoicing/rules/billing';

const billingOf = (voucher: Voucher) => ({
  kind: voucher.buyer_kind,
  number: voucher.buyer_id,
  name: voucher.buyer_name,
});

/** What leaves a voucher as it is. */
export const correctionOf = (voucher: Voucher): BuyerCorrection => ({
  billing: billingBody(billingDraftOf(billingOf(voucher))),
  email: voucher.buyer_email,
});

/** The buyer of a voucher and their address, as they are being corrected. */
export function useBuyerCorrection(voucher: Voucher | undefined) {
  const draft = useBuyerDraft(voucher && { ...voucher, billing: billingOf(voucher) }, voucher?.kind === 'invoice');
  const [email, setEmail] = useState('');

  return {
    ...draft,
    email,
    setEmail,
    start: () => {
      draft.start();
      setEmail(voucher?.buyer_email ?? '');
    },
    body: () => ({ ...draft.body(), email: email.trim() || null }),
  };
}
