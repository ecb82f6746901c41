/*
 * Lists the returns recorded for a sale, one card per return with its total, reason, lines and
 * credit note. `SaleReturns` walks through the sale's returns and compares each id with
 * `recordedId` to decide which card may print. `ReturnCard` passes that flag on to the voucher,
 * together with the ids of the sale and of the return. There is no local state, so a new return
 * appears once the `sale` prop contains it.
 */
import type { CounterReturn } from '@/api/types/counterReturn';
import type { CounterSale } from '@/api/types/counterSale';
import { formatDateTime } from '@/core/format/dates';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { CounterVoucher } from '@/features/counter/parts/CounterVoucher';
import { returnLineCaption } from '@/features/counter/rules/returns';
import { Card } from '@/ui/blocks/Card';
import { PanelHeading } from '@/ui/blocks/PanelHeading';

/** The returns of a sale. The credit note of `recordedId`, recorded just now, is printed at once. */
export function SaleReturns({ sale, recordedId }: { sale: CounterSale; recordedId: string | null }) {
  // The hook has to stay above the early return, because React needs the same hooks to run on each
  // render.
  const { t } = useTranslation();
  if (!sale.returns.length) return null;
  return (
    <VStack className="gap-sm">
      <PanelHeading>{t('counter:returns')}</PanelHeading>
      {sale.returns.map((record) => (
        <ReturnCard
          key={record.counter_return_id}
          saleId={sale.counter_sale_id}
          record={record}
          printNow={record.counter_return_id === recordedId}
        />
      ))}
    </VStack>
  );
}

/**
 * Amounts use the currency of the return itself. Its lines are keyed by their position, which
 * suits a list that is only displayed and whose rows keep no state. If there is no document, a
 * caption says so and nothing can print, whatever `printNow` holds.
 */
function ReturnCard({ saleId, record, printNow }: { saleId: string; record: CounterReturn; printNow: boolean }) {
  const { t } = useTranslation();
  return (
    <Card className="gap-md">
      <HStack className="items-start gap-md">
        <VStack className="min-w-0 flex-1">
          <Text size="itemStrong">{t('counter:return.number', { number: record.number })}</Text>
          <Caption>{formatDateTime(record.created_at)}</Caption>
        </VStack>
        <Text size="itemStrong" className="tabular-nums">
          {formatMoney(record.total, record.currency)}
        </Text>
      </HStack>
      <Text className="text-app-text-muted">{record.reason}</Text>
      <RowGroup>
        {record.lines.map((line, index) => (
          <ListRow
            key={index}
            dense
            title={line.product_name}
            subtitle={returnLineCaption(t, line)}
            amount={formatMoney(line.line_total, record.currency)}
          />
        ))}
      </RowGroup>
      {record.document ? (
        <CounterVoucher
          saleId={saleId}
          voucher={record.document}
          returnId={record.counter_return_id}
          printNow={printNow}
        />
      ) : (
        <Caption>{t('counter:return.noCreditNote')}</Caption>
      )}
    </Card>
  );
}
