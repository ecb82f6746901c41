/*
 * Shows one recorded sale as three stacked blocks: its lines, its payment and its invoice.
 * `SaleDetails` hands the same sale to three private components, and they hold no state, so what
 * is on screen follows from the props alone. `change` goes only to the payment block and
 * `printNow` only to the invoice block. Without these two, the same view serves for looking up an
 * earlier sale.
 */
import type { CounterSale } from '@/api/types/counterSale';
import { formatMoney, toCents } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { CounterVoucher } from '@/features/counter/parts/CounterVoucher';
import { saleChannels, saleLineCaption } from '@/features/counter/rules/sales';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { SummaryCard } from '@/ui/summary/SummaryCard';
import { SummaryLine } from '@/ui/summary/SummaryLine';

/**
 * The private components share this type too, though each destructures only the props it needs.
 */
type Props = {
  sale: CounterSale;
  /** Given by the till right after the sale, which also prints the invoice by itself. */
  change?: string;
  printNow?: boolean;
};

/** What was sold, how it was paid, and its invoice. */
export const SaleDetails = ({ sale, change, printNow }: Props) => (
  <>
    <SaleLines sale={sale} />
    <SalePayment sale={sale} change={change} />
    <SaleInvoice sale={sale} printNow={printNow} />
  </>
);

/**
 * Amounts come from the recorded lines and are formatted in the sale's own currency, not
 * recalculated from price and quantity.
 */
function SaleLines({ sale: { lines, currency } }: Props) {
  const { t } = useTranslation();
  return (
    <VStack className="gap-sm">
      <PanelHeading>{t('counter:lines')}</PanelHeading>
      <RowGroup>
        {lines.map((line) => (
          <ListRow
            key={line.counter_sale_item_id}
            title={line.product_name}
            subtitle={saleLineCaption(t, line, currency)}
            amount={formatMoney(line.line_total, currency)}
          />
        ))}
      </RowGroup>
    </VStack>
  );
}

/**
 * The default of '0' keeps the change row away when no change is passed, since that row needs more
 * than zero cents.
 */
function SalePayment({ sale, change = '0' }: Props) {
  const { t } = useTranslation();
  const money = (amount: string) => formatMoney(amount, sale.currency);
  return (
    <SummaryCard title={t('counter:payment')}>
      {saleChannels(sale).map((channel) => (
        <SummaryLine key={channel} label={t(`counter:channel.${channel}`)} value={money(sale[channel])} />
      ))}
      {toCents(change) > 0 && <SummaryLine tone="success" label={t('counter:change')} value={money(change)} />}
      <SummaryLine total highlight label={t('counter:total')} value={money(sale.total)} />
    </SummaryCard>
  );
}

/**
 * A sale without a document shows nothing here, not even the heading.
 */
function SaleInvoice({ sale, printNow }: Props) {
  const { t } = useTranslation();
  if (!sale.document) return null;
  return (
    <VStack className="gap-sm">
      <PanelHeading>{t('counter:invoice')}</PanelHeading>
      <CounterVoucher saleId={sale.counter_sale_id} voucher={sale.document} printNow={printNow} />
    </VStack>
  );
}
