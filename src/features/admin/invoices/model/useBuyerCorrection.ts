import { useState } from 'react';

import type { Voucher } from '@/api/types/voucher';
import { useBuyerDraft } from '@/features/invoicing/model/useBuyerDraft';

/** The fields that correct a voucher's buyer and their e-mail. */
export function useBuyerCorrection(voucher: Voucher | undefined) {
  const billing = voucher && { kind: voucher.buyer_kind, number: voucher.buyer_id, name: voucher.buyer_name };
  const draft = useBuyerDraft(voucher && { ...voucher, billing }, voucher?.kind === 'invoice');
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
