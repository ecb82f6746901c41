import FileCode from 'lucide-react-native/icons/file-code';
import FileText from 'lucide-react-native/icons/file-text';

import type { DocumentFormat } from '@/api/types/documentFormat';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { HStack } from '@/design/HStack';
import { useVoucherDownload } from '@/features/invoicing/model/useVoucherDownload';
import {
  type DownloadTarget,
  type NamedVoucher,
  VOUCHER_FORMATS,
  voucherFileLabel,
} from '@/features/invoicing/rules/voucherFiles';

export const VOUCHER_FILE_ICONS = { pdf: FileText, xml: FileCode };

const LABELS = { pdf: 'orders:invoice.downloadPdf', xml: 'orders:invoice.downloadXml' } as const;

export type VoucherFilesProps = {
  voucher: NamedVoucher;
  /** The download for this kind of user. */
  file: (format: DocumentFormat) => DownloadTarget;
};

/** Only for a voucher that is authorized. */
export function VoucherFiles({ voucher, file }: VoucherFilesProps) {
  const { t } = useTranslation();
  const download = useVoucherDownload();
  return (
    <HStack className="flex-wrap gap-sm">
      {VOUCHER_FORMATS.map((format) => (
        <ActionButton
          key={format}
          size="sm"
          tone="secondary"
          icon={VOUCHER_FILE_ICONS[format]}
          label={t(LABELS[format])}
          accessibilityLabel={voucherFileLabel(t, voucher, format)}
          onPress={() => download(file(format))}
        />
      ))}
    </HStack>
  );
}
