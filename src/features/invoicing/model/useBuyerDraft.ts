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

/** The buyer on an invoice that staff issue. If `capped`, an amount above the shop's limit needs a named buyer. */
export function useBuyerDraft(record: Invoiced | undefined, capped = true) {
  const { t } = useTranslation();
  const shop = useReadConfig().data;
  const [billing, setBilling] = useState(billingDraftOf(null));
  const [submitted, setSubmitted] = useState(false);
  const [refused, setRefused] = useState<BillingDraft>();
  const cap = capped ? shop?.final_consumer_cap : null;
  const lacking = !!record && !billingReady(billing, record.total, cap);

  return {
    /** Spread it onto `BillingFields`. */
    fields: {
      staff: true,
      billing,
      invalid: submitted,
      refused,
      capNotice: record ? capNotice(t, record.total, cap, record.currency) : null,
      onChange: (patch: Partial<BillingDraft>) => setBilling((draft) => ({ ...draft, ...patch })),
    },
    /** Shown after the first press. */
    problem: submitted && lacking ? t(`invoicing:refused.${billing.named ? 'buyerMissing' : 'overCap'}`) : null,
    start: () => {
      setBilling(billingDraftOf(record?.billing));
      setSubmitted(false);
    },
    ready: () => {
      setSubmitted(true);
      return !!record && !lacking;
    },
    body: () => ({ billing: billingBody(billing) }),
    /** For the request's `catch`: marks the number if the server has refused it. */
    markRefused: (failure: unknown) => {
      if (apiRefusedField(failure, BILLING_FIELD)) setRefused(billing);
      throw failure;
    },
  };
}
