import Ban from 'lucide-react-native/icons/ban';
import Mail from 'lucide-react-native/icons/mail';
import Printer from 'lucide-react-native/icons/printer';
import Send from 'lucide-react-native/icons/send';
import UserRoundPen from 'lucide-react-native/icons/user-round-pen';

import type { Voucher } from '@/api/types/voucher';
import { useTranslation } from '@/core/format/translation';
import { ActionButton, type ActionButtonProps } from '@/design/buttons/ActionButton';
import { HStack } from '@/design/HStack';
import type { VoucherDesk } from '@/features/admin/invoices/model/useVoucherDesk';
import { useVoucherDownload } from '@/features/invoicing/model/useVoucherDownload';
import { VOUCHER_FILE_ICONS } from '@/features/invoicing/parts/VoucherFiles';
import { documentFile, documentPrint } from '@/features/invoicing/rules/panelFiles';
import { VOUCHER_FORMATS, voucherFileLabel } from '@/features/invoicing/rules/voucherFiles';
import { printFile } from '@/ui/model/printFile';
import { useToast } from '@/ui/model/ToastHost';

export function VoucherActions({ voucher, desk }: { voucher: Voucher; desk: VoucherDesk }) {
  const { t } = useTranslation();
  const { notify } = useToast();
  const download = useVoucherDownload();
  const { files, retries, corrects, mails, reissues } = desk.offers;
  const print = () =>
    printFile(documentPrint(voucher)).catch(() => notify({ text: t('invoicing:actions.printFailed'), tone: 'danger' }));

  const actions: (ActionButtonProps | false)[] = [
    files && { label: t('invoicing:actions.print'), icon: Printer, tone: 'primary', onPress: print },
    retries && { label: t('invoicing:actions.retry'), icon: Send, tone: 'primary', onPress: desk.sendAgain },
    corrects && { label: t('invoicing:actions.rename'), icon: UserRoundPen, onPress: desk.correction.open },
    mails && { label: t('invoicing:actions.mail'), icon: Mail, onPress: desk.mail.open },
    ...VOUCHER_FORMATS.map(
      (format) =>
        files && {
          label: t(`invoicing:actions.${format}`),
          icon: VOUCHER_FILE_ICONS[format],
          accessibilityLabel: voucherFileLabel(t, voucher, format),
          onPress: () => download(documentFile(voucher, format)),
        },
    ),
    reissues && { label: t('invoicing:actions.reissue'), icon: Ban, tone: 'danger', onPress: desk.reissue.open },
  ];

  if (!actions.some(Boolean)) return null;
  return (
    <HStack className="flex-wrap gap-sm">
      {actions.map((action) => action && <ActionButton key={action.label} size="sm" tone="secondary" {...action} />)}
    </HStack>
  );
}
