import { useListOrderDocuments } from '@/api/orders/orders';
import { useTranslation } from '@/core/format/translation';
import { RowGroup } from '@/design/rows/RowGroup';
import { VoucherRow } from '@/features/invoicing/parts/VoucherRow';
import { orderVoucherFile } from '@/features/invoicing/rules/orderFiles';
import { Section } from '@/ui/blocks/Section';
import { RetryAlert } from '@/ui/lists/RetryAlert';

/** An order's invoice and credit notes. */
export function OrderDocuments({ orderId }: { orderId: string }) {
  const { t } = useTranslation();
  const { data: vouchers = [], isError, refetch } = useListOrderDocuments(orderId);
  if (!vouchers.length && !isError) return null;
  return (
    <Section title={t('orders:documents')}>
      {isError && <RetryAlert text={t('invoicing:failed')} onRetry={refetch} />}
      {vouchers.length > 0 && (
        <RowGroup>
          {vouchers.map((voucher) => (
            <VoucherRow
              buyer
              key={voucher.electronic_document_id}
              voucher={voucher}
              file={(format) => orderVoucherFile(orderId, voucher, format)}
            />
          ))}
        </RowGroup>
      )}
    </Section>
  );
}
