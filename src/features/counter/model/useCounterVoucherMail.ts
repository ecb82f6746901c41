import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { getReadCounterSaleQueryKey, mailCounterCreditNote, mailCounterInvoice } from '@/api/counter/counter';
import type { Voucher } from '@/api/types/voucher';
import { useTranslation } from '@/core/format/translation';
import { outcomeUnknown, typedRefusal } from '@/core/server/failure';
import { counterQueries } from '@/features/counter/rules/sales';
import { useToast } from '@/ui/model/ToastHost';
import { useDialog } from '@/ui/model/useDialog';

/** The dialog that mails a sale's invoice or, with `returnId`, the credit note of that return. */
export function useCounterVoucherMail(saleId: string, voucher: Voucher, returnId?: string) {
  const { t } = useTranslation();
  const { notify } = useToast();
  const cache = useQueryClient();
  const [to, setTo] = useState('');
  const failed = t('counter:mail.failed');
  const dialog = useDialog<'mail'>(failed, {
    byStatus: { 409: t('counter:mail.notAuthorized'), 422: t('counter:mail.noAddress'), 503: t('counter:mail.off') },
    byField: { email: t('validation.invalidEmail') },
    reasonOf: (reason) =>
      outcomeUnknown(reason) ? t('invoicing:actions.mailUnsure') : typedRefusal(reason, { mail_failed: failed }),
  });

  // A failed mail changes the voucher, too: refetch it in any case.
  const mail = () => {
    const body = { email: to.trim() || null };
    return (returnId ? mailCounterCreditNote(saleId, returnId, body) : mailCounterInvoice(saleId, body))
      .then((sale) => cache.setQueryData(getReadCounterSaleQueryKey(saleId), sale))
      .finally(() => cache.invalidateQueries({ predicate: counterQueries }));
  };

  return {
    modal: dialog.modal,
    to,
    setTo,
    start: () => {
      setTo(voucher.buyer_email ?? '');
      dialog.open('mail');
    },
    send: () => dialog.send(mail, () => notify({ text: t('counter:mail.sent'), tone: 'success' })),
  };
}
