import type { DocumentFormat } from '@/api/types/documentFormat';
import type { Voucher } from '@/api/types/voucher';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { IconButton } from '@/design/buttons/IconButton';
import { useGuard } from '@/design/buttons/useGuard';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { useVoucherDownload } from '@/features/invoicing/model/useVoucherDownload';
import { VOUCHER_FILE_ICONS, VoucherFiles, type VoucherFilesProps } from '@/features/invoicing/parts/VoucherFiles';
import { VOUCHER_FORMATS, voucherFileLabel } from '@/features/invoicing/rules/voucherFiles';
import { isPrintable } from '@/features/invoicing/rules/voucherProgress';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { buyerVoucherBadge, voucherBadge } from '@/ui/model/badges';

type Props = Pick<VoucherFilesProps, 'file'> & {
  voucher: Pick<Voucher, 'kind' | 'number' | 'status' | 'voided' | 'total' | 'currency'>;
  onPress?: () => void;
  /** Shows the status in the words for customers. */
  buyer?: boolean;
  /** `RowGroup` sets it. */
  last?: boolean;
};

/** An invoice or credit note, with its files once it has any. */
export function VoucherRow({ voucher, file, onPress, buyer = false, last }: Props) {
  const { t } = useTranslation();
  const downloadable = isPrintable(voucher);
  return (
    <ListRow
      last={last}
      title={t(`invoicing:kind.${voucher.kind}`)}
      subtitle={
        <VStack className="items-start gap-xs">
          <Text size="caption" className="text-app-text-muted tabular-nums">
            {voucher.number}
          </Text>
          <StatusBadge {...(buyer ? buyerVoucherBadge(t, voucher.status) : voucherBadge(t, voucher))} />
          {downloadable && !onPress && (
            <VStack className="mt-xs">
              <VoucherFiles voucher={voucher} file={file} />
            </VStack>
          )}
        </VStack>
      }
      amount={formatMoney(voucher.total, voucher.currency)}
      onPress={onPress}
      crowded={downloadable && Boolean(onPress)}
      trailing={
        downloadable &&
        onPress && (
          <HStack className="gap-sm">
            {VOUCHER_FORMATS.map((format) => (
              <FileButton key={format} voucher={voucher} file={file} format={format} />
            ))}
          </HStack>
        )
      }
    />
  );
}

/** Guarded, since two downloads of one voucher would write the same file at once. */
function FileButton({ voucher, file, format }: VoucherFilesProps & { format: DocumentFormat }) {
  const { t } = useTranslation();
  const { busy, guard } = useGuard();
  const download = useVoucherDownload();
  return (
    <IconButton
      icon={VOUCHER_FILE_ICONS[format]}
      label={voucherFileLabel(t, voucher, format)}
      busy={busy}
      onPress={guard(() => download(file(format)))}
    />
  );
}
