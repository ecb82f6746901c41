import Receipt from 'lucide-react-native/icons/receipt';

import type { MembershipCharge } from '@/api/types/membershipCharge';
import type { Voucher } from '@/api/types/voucher';
import { formatDate } from '@/core/format/dates';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { VoucherFiles } from '@/features/invoicing/parts/VoucherFiles';
import { feeInvoiceFile } from '@/features/invoicing/rules/feeFiles';
import { voucherAuthorized } from '@/features/invoicing/rules/voucherProgress';
import { chargeCaption, chargePeriod } from '@/features/vendor/money/rules/membership';
import { Section } from '@/ui/blocks/Section';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { EmptyState } from '@/ui/lists/EmptyState';
import { buyerVoucherBadge, chargeBadge } from '@/ui/model/badges';

export function MembershipHistory({ charges }: { charges: MembershipCharge[] }) {
  const { t } = useTranslation();
  return (
    <Section title={t('membership:history.title')}>
      {charges.length ? (
        <RowGroup>
          {charges.map((charge) => (
            <ListRow
              key={charge.membership_payment_id}
              title={chargePeriod(t, charge)}
              subtitle={<ChargeFacts charge={charge} />}
              amount={formatMoney(charge.amount, charge.currency)}
              amountCaption={formatDate(charge.paid_at ?? charge.created_at)}
            />
          ))}
        </RowGroup>
      ) : (
        <EmptyState size="inline" icon={Receipt} title={t('membership:history.empty')} />
      )}
    </Section>
  );
}

function ChargeFacts({ charge }: { charge: MembershipCharge }) {
  const { t } = useTranslation();
  const caption = chargeCaption(t, charge);
  return (
    <VStack className="mt-xs items-start gap-xs">
      <StatusBadge {...chargeBadge(t, charge.status)} />
      {caption && <Caption>{caption}</Caption>}
      {charge.document && <FeeVoucher paymentId={charge.membership_payment_id} voucher={charge.document} />}
    </VStack>
  );
}

function FeeVoucher({ paymentId, voucher }: { paymentId: string; voucher: Voucher }) {
  const { t } = useTranslation();
  return (
    <VStack className="items-start gap-sm">
      <StatusBadge {...buyerVoucherBadge(t, voucher.status)} />
      {voucherAuthorized(voucher) && (
        <VoucherFiles voucher={voucher} file={(format) => feeInvoiceFile(paymentId, voucher, format)} />
      )}
    </VStack>
  );
}
