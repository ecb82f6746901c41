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

/** `fresh` names the return whose credit note prints by itself. */
export function SaleReturns({ sale, fresh }: { sale: CounterSale; fresh: string | null }) {
  const { t } = useTranslation();
  if (!sale.returns.length) return null;
  return (
    <VStack className="gap-sm">
      <PanelHeading>{t('counter:returns')}</PanelHeading>
      {sale.returns.map((taken) => (
        <ReturnCard
          key={taken.counter_return_id}
          saleId={sale.counter_sale_id}
          taken={taken}
          printNow={taken.counter_return_id === fresh}
        />
      ))}
    </VStack>
  );
}

function ReturnCard({ saleId, taken, printNow }: { saleId: string; taken: CounterReturn; printNow: boolean }) {
  const { t } = useTranslation();
  return (
    <Card className="gap-md">
      <HStack className="items-start gap-md">
        <VStack className="min-w-0 flex-1">
          <Text size="itemStrong">{t('counter:return.number', { number: taken.number })}</Text>
          <Caption>{formatDateTime(taken.created_at)}</Caption>
        </VStack>
        <Text size="itemStrong" className="tabular-nums">
          {formatMoney(taken.total, taken.currency)}
        </Text>
      </HStack>
      <Text className="text-app-text-muted">{taken.reason}</Text>
      <RowGroup>
        {taken.lines.map((line, index) => (
          <ListRow
            key={index}
            dense
            title={line.product_name}
            subtitle={returnLineCaption(t, line)}
            amount={formatMoney(line.line_total, taken.currency)}
          />
        ))}
      </RowGroup>
      {taken.document ? (
        <CounterVoucher
          saleId={saleId}
          voucher={taken.document}
          returnId={taken.counter_return_id}
          printNow={printNow}
        />
      ) : (
        <Caption>{t('counter:return.noCreditNote')}</Caption>
      )}
    </Card>
  );
}
