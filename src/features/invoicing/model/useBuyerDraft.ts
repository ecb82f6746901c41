import { useState } from 'react';

import { useReadConfig } from '@/api/config/config';
import type { Billing } from '@/api/types/billing';
import { useTranslation } from '@/core/format/translation';
import { apiRefusedField } from '@/core/server/failure';
import {
  BILLING_FIELD,
  billingBody,
  type BillingDraft,
  billingDraftOf,
  billingReady,
  capNotice,
} from '@/features/invoicing/rules/billing';

type Invoiced = { total: string; currency: string; billing?: Billing | null };

/** Whom staff make a voucher out to; unless `capped`, a final consumer may be named for any amount. */
export function useBuyerDraft(record: Invoiced | undefined, capped = true) {
  const { t } = useTranslation();
  const shop = useReadConfig().data;
  const [billing, setBilling] = useState(billingDraftOf(null));
  const [tried, setTried] = useState(false);
  const [refused, setRefused] = useState<BillingDraft>();
  const cap = capped ? shop?.final_consumer_cap : null;
  const lacking = !!record && !billingReady(billing, record.total, cap);

  return {
    /** Spread it onto `BillingFields`. */
    fields: {
      staff: true,
      billing,
      invalid: tried,
      refused,
      capNotice: record ? capNotice(t, record.total, cap, record.currency) : null,
      onChange: (patch: Partial<BillingDraft>) => setBilling((draft) => ({ ...draft, ...patch })),
    },
    /** Told only once it has been sent like that. */
    problem: tried && lacking ? t(`invoicing:refused.${billing.named ? 'buyerMissing' : 'overCap'}`) : null,
    start: () => {
      setBilling(billingDraftOf(record?.billing));
      setTried(false);
    },
    ready: () => {
      setTried(true);
      return !!record && !lacking;
    },
    body: () => ({ billing: billingBody(billing) }),
    /** Catches the failure of what sends the body, and marks a number that isn't taken. */
    heed: (failure: unknown) => {
      if (apiRefusedField(failure, BILLING_FIELD)) setRefused(billing);
      throw failure;
    },
  };
}
