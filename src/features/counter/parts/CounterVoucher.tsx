import Mail from 'lucide-react-native/icons/mail';
import Printer from 'lucide-react-native/icons/printer';

import type { DocumentFormat } from '@/api/types/documentFormat';
import type { Voucher } from '@/api/types/voucher';
import { PRINTS_UNATTENDED } from '@/core/buildFlags';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { INK } from '@/design/tokens/tones';
import { VStack } from '@/design/VStack';
import { useCounterVoucherMail } from '@/features/counter/model/useCounterVoucherMail';
import { usePrintWhenReady } from '@/features/counter/model/usePrintWhenReady';
import { useVoucherPrint } from '@/features/counter/model/useVoucherPrint';
import { voucherState } from '@/features/invoicing/model/voucherState';
import { VoucherFiles } from '@/features/invoicing/parts/VoucherFiles';
import { returnCreditNoteFile, saleInvoiceFile } from '@/features/invoicing/rules/counterFiles';
import { documentBuyer } from '@/features/invoicing/rules/voucherCaptions';
import { isPrintable, voucherMail } from '@/features/invoicing/rules/voucherProgress';
import { Card } from '@/ui/blocks/Card';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { FormModal } from '@/ui/dialogs/FormModal';
import { LabelledField } from '@/ui/fields/LabelledField';
import { TextField } from '@/ui/fields/TextField';

type Props = {
  saleId: string;
  voucher: Voucher;
  /** For the credit note of a return. */
  returnId?: string;
  /** Prints it as soon as it is authorised. */
  printNow?: boolean;
};

/** An invoice or credit note of the till. Once it is authorised, staff can print, mail and download it. */
export function CounterVoucher({ saleId, voucher, returnId, printNow = false }: Props) {
  const { t } = useTranslation();
  const { busy, print } = useVoucherPrint(saleId, voucher, returnId);
  const mail = useCounterVoucherMail(saleId, voucher, returnId);
  const ready = isPrintable(voucher);
  const unattended = printNow && PRINTS_UNATTENDED;

  const file = (format: DocumentFormat) =>
    returnId ? returnCreditNoteFile(returnId, voucher, format) : saleInvoiceFile(saleId, voucher, format);
  usePrintWhenReady(voucher.electronic_document_id, unattended && ready, print);

  return (
    <Card tone={returnId ? 'well' : 'surface'} pad={returnId ? 'md' : 'lg'} className="gap-md">
      <Standing voucher={voucher} />
      {ready && (
        <VStack className="gap-sm">
          <HStack className="flex-wrap gap-sm">
            <ActionButton size="sm" icon={Printer} label={t('counter:print')} busy={busy} onPress={print} />
            <ActionButton
              size="sm"
              tone="secondary"
              icon={Mail}
              label={t('counter:mail.action')}
              onPress={mail.start}
            />
          </HStack>
          <VoucherFiles voucher={voucher} file={file} />
        </VStack>
      )}
      {!ready && !voucher.voided && (
        <Caption>
          {t(unattended && voucher.status !== 'rejected' ? 'counter:printsOnItsOwn' : 'counter:printWaits')}
        </Caption>
      )}
      <FormModal
        {...mail.modal}
        title={t(returnId ? 'counter:mail.creditNoteTitle' : 'counter:mail.title')}
        secondary={{ label: t('cancel'), onPress: mail.modal.onClose }}
        primary={{ label: t('counter:mail.send'), onPress: mail.send }}
      >
        <LabelledField label={t('counter:mail.to')}>
          <TextField kind="email" value={mail.to} onChange={mail.setTo} />
        </LabelledField>
      </FormModal>
    </Card>
  );
}

function Standing({ voucher }: Pick<Props, 'voucher'>) {
  const { t } = useTranslation();
  const { badge, hint, problem } = voucherState(t, voucher, 'counter');
  const mailed = voucherMail(t, voucher);
  return (
    <VStack className="gap-xs">
      <HStack className="mb-xs items-start gap-md">
        <VStack className="min-w-0 flex-1 gap-xs">
          <Text size="itemStrong">{t(`invoicing:kind.${voucher.kind}`)}</Text>
          <Text size="caption" className="text-app-text-muted tabular-nums">
            {voucher.number}
          </Text>
        </VStack>
        <VStack className="items-end gap-xs">
          <Text size="itemStrong" className="tabular-nums">
            {formatMoney(voucher.total, voucher.currency)}
          </Text>
          <StatusBadge {...badge} />
        </VStack>
      </HStack>
      <Text size="label">{t('counter:invoiceTo', { buyer: documentBuyer(t, voucher) })}</Text>
      {hint && <Caption>{hint}</Caption>}
      {problem && (
        <Text size="caption" className="text-app-danger">
          {problem}
        </Text>
      )}
      {mailed && (
        <Text size="caption" className={INK[mailed.tone]}>
          {mailed.text}
        </Text>
      )}
    </VStack>
  );
}
