import { keepPreviousData } from '@tanstack/react-query';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import { useState } from 'react';

import { useListCounterSales } from '@/api/counter/counter';
import type { CounterSaleSummary } from '@/api/types/counterSaleSummary';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { pageSteps, usePageKept } from '@/core/listFilters';
import { Caption } from '@/design/Caption';
import { Loading } from '@/design/feedback/Loading';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { counterSaleCaption } from '@/features/counter/rules/sales';
import { Section } from '@/ui/blocks/Section';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { EmptyState } from '@/ui/lists/EmptyState';
import { Pager } from '@/ui/lists/Pager';
import { RetryAlert } from '@/ui/lists/RetryAlert';
import { voucherBadge } from '@/ui/model/badges';

/** Keeps an invoice's number on one line. */
const UNBROKEN_HYPHEN = '-\u2060';

type Props = { onOpen: (saleId: string) => void };

/** The list of earlier sales under the till. */
export function CounterSales({ onOpen }: Props) {
  const { t } = useTranslation();
  const [page, setPage] = useState(1);
  const { data, isError, refetch } = useListCounterSales({ page }, { query: { placeholderData: keepPreviousData } });
  usePageKept(page, data?.total_pages, setPage);

  return (
    <Section title={t('counter:sales')}>
      {isError && <RetryAlert text={t('counter:salesFailed')} onRetry={refetch} />}
      {!data && !isError && <Loading size="inline" />}
      {data?.total === 0 && <EmptyState size="inline" icon={ReceiptText} title={t('counter:salesEmpty')} />}
      {data && data.items.length > 0 && (
        <RowGroup>
          {data.items.map((sale) => (
            <SaleRow key={sale.counter_sale_id} sale={sale} onOpen={onOpen} />
          ))}
        </RowGroup>
      )}
      {data && data.total_pages > 1 && <Pager {...pageSteps(t, data.page, data.total_pages, setPage)} />}
    </Section>
  );
}

function SaleRow({ sale, onOpen, last }: Props & { sale: CounterSaleSummary; last?: boolean }) {
  const { t } = useTranslation();
  return (
    <ListRow
      last={last}
      title={t('counter:saleNumber', { number: sale.number })}
      subtitle={
        <VStack className="gap-xs">
          <Caption>{counterSaleCaption(sale).replace(/-/g, UNBROKEN_HYPHEN)}</Caption>
          {sale.document && <StatusBadge {...voucherBadge(t, sale.document)} />}
        </VStack>
      }
      amount={formatMoney(sale.total, sale.currency)}
      onPress={() => onOpen(sale.counter_sale_id)}
    />
  );
}
