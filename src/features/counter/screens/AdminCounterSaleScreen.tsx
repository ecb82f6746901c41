/*
 * Shows one earlier sale and lets its goods be returned. The outer component loads the sale by its
 * id and shows a spinner or a retry until there is data. `Sale` then owns a single return draft,
 * which the action button starts, the modal edits and the list of returns reads. That list uses
 * the draft's `recordedId` to pick the credit note to print.
 */
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import Undo2 from 'lucide-react-native/icons/undo-2';

import { useReadCounterSale } from '@/api/counter/counter';
import type { CounterSale } from '@/api/types/counterSale';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Loading } from '@/design/feedback/Loading';
import { VStack } from '@/design/VStack';
import { useCounterReturn } from '@/features/counter/model/useCounterReturn';
import { ReturnModal } from '@/features/counter/parts/ReturnModal';
import { SaleDetails } from '@/features/counter/parts/SaleDetails';
import { SaleReturns } from '@/features/counter/parts/SaleReturns';
import { saleReturnable } from '@/features/counter/rules/returns';
import { counterSaleCaption } from '@/features/counter/rules/sales';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { RetryState } from '@/ui/lists/RetryState';

/** One earlier sale, its invoice and its returns. */
export function AdminCounterSaleScreen({ saleId, ...place }: ScreenPlace & { saleId: string }) {
  const { t } = useTranslation();
  const { data: sale, isError, refetch } = useReadCounterSale(saleId);

  // Data is checked before the error, so a sale that is already loaded stays on screen even if a
  // later refetch fails.
  if (sale) return <Sale {...place} sale={sale} />;
  return (
    <Screen {...place} title={t('counter:title')} measure="reading">
      {isError ? (
        <RetryState icon={ReceiptText} title={t('counter:saleFailed')} onRetry={() => void refetch()} />
      ) : (
        <Loading />
      )}
    </Screen>
  );
}

/**
 * Kept apart from the loading so that `useCounterReturn` gets a sale that exists. The return
 * action is offered only while some line has units left to give back. `SaleDetails` gets neither
 * change nor `printNow` here, so opening an earlier sale doesn't ask for its invoice to be
 * printed.
 */
function Sale({ sale, ...place }: ScreenPlace & { sale: CounterSale }) {
  const { t } = useTranslation();
  const draft = useCounterReturn(sale);
  return (
    <Screen
      {...place}
      title={t('counter:saleNumber', { number: sale.number })}
      subtitle={counterSaleCaption(sale)}
      measure="reading"
      actions={
        saleReturnable(sale) && <ActionButton icon={Undo2} label={t('counter:return.action')} onPress={draft.start} />
      }
    >
      <VStack className="gap-lg">
        <SaleDetails sale={sale} />
        <SaleReturns sale={sale} recordedId={draft.recordedId} />
      </VStack>
      <ReturnModal sale={sale} draft={draft} />
    </Screen>
  );
}
