import { useTranslation } from '@/core/format/translation';
import type { VoucherDesk } from '@/features/admin/invoices/model/useVoucherDesk';
import { BillingFields } from '@/features/invoicing/parts/BillingFields';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { FormModal } from '@/ui/dialogs/FormModal';
import { LabelledField } from '@/ui/fields/LabelledField';
import { TextField } from '@/ui/fields/TextField';

export function VoucherDialogs({ desk: { voucher, correction, mail, reissue } }: { desk: VoucherDesk }) {
  const { t } = useTranslation();
  const { buyer } = correction;
  return (
    <>
      <FormModal
        {...correction.modal}
        title={t('invoicing:actions.rename')}
        secondary={{ label: t('cancel'), onPress: correction.modal.onClose }}
        primary={{ label: t('save'), onPress: correction.send }}
      >
        <BillingFields {...buyer.fields} />
        <LabelledField optional label={t('invoicing:detail.email')}>
          <TextField kind="email" value={buyer.email} onChange={buyer.setEmail} />
        </LabelledField>
      </FormModal>
      <FormModal
        {...mail.modal}
        title={t('invoicing:actions.mail')}
        secondary={{ label: t('cancel'), onPress: mail.modal.onClose }}
        primary={{ label: t('invoicing:actions.mail'), onPress: mail.send }}
      >
        <LabelledField
          label={t('invoicing:actions.mailTo')}
          hint={voucher?.buyer_email ? t('invoicing:actions.mailHint') : undefined}
        >
          <TextField kind="email" value={mail.to} onChange={mail.setTo} />
        </LabelledField>
      </FormModal>
      <ConfirmModal
        {...reissue.modal}
        destructive
        title={t('invoicing:actions.reissueTitle')}
        message={t('invoicing:actions.reissueMessage')}
        confirmLabel={t('invoicing:actions.reissue')}
        onConfirm={reissue.send}
      />
    </>
  );
}
