import List from 'lucide-react-native/icons/list';
import Wallet from 'lucide-react-native/icons/wallet';

import type { ElectronicDocument } from '@/api/types/electronicDocument';
import { formatDeduction, formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { documentLineCaption } from '@/features/invoicing/rules/voucherCaptions';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { SummaryCard } from '@/ui/summary/SummaryCard';
import { SummaryLine } from '@/ui/summary/SummaryLine';

/** A voucher's lines, totals and payments. */
export function VoucherFigures({ voucher }: { voucher: ElectronicDocument }) {
  const { t } = useTranslation();
  const { lines, payments, discount, currency } = voucher;
  const money = (amount: string) => formatMoney(amount, currency);

  return (
    <>
      <VStack className="gap-sm">
        <PanelHeading icon={List}>{t('invoicing:detail.lines')}</PanelHeading>
        <RowGroup>
          {lines.map((line) => (
            <ListRow
              key={line.position}
              title={line.description}
              subtitle={documentLineCaption(t, line, currency)}
              amount={money(line.subtotal)}
              amountCaption={t('invoicing:detail.lineTotal')}
            />
          ))}
        </RowGroup>
      </VStack>
      <SummaryCard>
        <SummaryLine label={t('invoicing:detail.subtotal')} value={money(voucher.subtotal)} />
        {Number(discount) > 0 && (
          <SummaryLine label={t('invoicing:detail.discount')} value={formatDeduction(discount, currency)} />
        )}
        <SummaryLine label={t('invoicing:detail.vat')} value={money(voucher.vat)} />
        <SummaryLine total label={t('invoicing:detail.total')} value={money(voucher.total)} />
      </SummaryCard>
      {payments.length > 0 && (
        <SummaryCard icon={Wallet} title={t('invoicing:detail.payments')}>
          {payments.map(({ channel, amount }, at) => (
            <SummaryLine key={at} label={t(`invoicing:channel.${channel}`)} value={money(amount)} />
          ))}
        </SummaryCard>
      )}
    </>
  );
}
