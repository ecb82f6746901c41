import type { Voucher } from '@/api/types/voucher';
import { useTranslation } from '@/core/format/translation';
import { useGuard } from '@/design/buttons/useGuard';
import { returnCreditNotePrint, saleInvoicePrint } from '@/features/invoicing/rules/counterFiles';
import { printFile } from '@/ui/model/printFile';
import { useToast } from '@/ui/model/ToastHost';

/** Prints a sale's invoice or, with `returnId`, the credit note of that return. */
export function useVoucherPrint(saleId: string, voucher: Voucher, returnId?: string) {
  const { t } = useTranslation();
  const { notify } = useToast();
  const { busy, guard } = useGuard();
  const print = guard(() =>
    printFile(returnId ? returnCreditNotePrint(returnId, voucher) : saleInvoicePrint(saleId, voucher)).catch(() =>
      notify({ text: t('counter:printFailed'), tone: 'danger' }),
    ),
  );
  return { busy, print };
}
