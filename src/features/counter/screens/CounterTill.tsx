/*
 * Draws the till, either as a ticket being filled or as the sale it has become. `useCounterCharge`
 * supplies the state and the actions, and `completed` is the switch: while it is unset the screen
 * shows search, lines and payment, and afterwards the sold sale with its change and invoice. Parts
 * write straight to the ticket store, while charging, picking a point and starting the next sale
 * go through the hook. Pending invoices and earlier sales stay below in both states.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import Plus from 'lucide-react-native/icons/plus';
import Store from 'lucide-react-native/icons/store';

import type { CounterPoint } from '@/api/types/counterPoint';
import type { CounterSale } from '@/api/types/counterSale';
import { formatDateTime } from '@/core/format/dates';
import { useTranslation } from '@/core/format/translation';
import { useStoreSelector } from '@/core/storage/createStore';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { Alert } from '@/design/feedback/Alert';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import type { Till } from '@/features/counter/model/openTill';
import { useCounterCharge } from '@/features/counter/model/useCounterCharge';
import { CounterLines } from '@/features/counter/parts/CounterLines';
import { CounterPayment } from '@/features/counter/parts/CounterPayment';
import { CounterSales } from '@/features/counter/parts/CounterSales';
import { CounterSearch } from '@/features/counter/parts/CounterSearch';
import { PendingInvoice } from '@/features/counter/parts/PendingInvoice';
import { SaleDetails } from '@/features/counter/parts/SaleDetails';
import { counterPointLabel } from '@/features/counter/rules/tillTexts';
import { Screen, type ScreenProps } from '@/shell/frame/Screen';
import { Fact } from '@/ui/blocks/Fact';
import { LabelledField } from '@/ui/fields/LabelledField';
import { SelectField } from '@/ui/fields/SelectField';

type Props = {
  shell: ScreenProps;
  /**
   * Created by the parent screen and only used here, so its ticket outlives this component.
   */
  till: Till;
  points: CounterPoint[];
  currency: string;
  /**
   * The total above which an invoice has to name its buyer; passed on to the charge and to the
   * payment part.
   */
  cap: string | null | undefined;
  onOpen: (saleId: string) => void;
};

/** The ticket or, once it is charged, its sale; the earlier sales follow. */
export function CounterTill({ shell, till, points, currency, cap, onOpen }: Props) {
  const { t } = useTranslation();
  // Gets the till together with the current points, currency and cap, because whether a ticket can
  // be charged depends on all of them.
  const charging = useCounterCharge(till, points, currency, cap);
  const { ticket, chosen, only, submitted, completed } = charging;
  // Only the lines are selected from the store here; `InvoiceBuyer` selects the buyer by itself.
  const lines = useStoreSelector(ticket, (current) => current.lines);

  // Once a sale is complete, the failure is hidden and the charge button gives way to the one for
  // the next sale. The charge button is disabled only for an empty ticket, so that pressing it on
  // a faulty one can still reveal what is wrong. With `only` set there is nothing to choose, and
  // the point is shown as a plain fact. Pending invoices sit outside the switch, so they stay
  // mounted while the cashier moves on to the next ticket.
  return (
    <Screen
      {...shell}
      barsFirst
      topOn={completed?.id}
      failure={completed ? null : charging.failure}
      actions={
        completed ? (
          <ActionButton key="next" icon={Plus} label={t('counter:newSale')} onPress={charging.next} />
        ) : (
          <VStack className="gap-sm">
            <InvoiceBuyer ticket={ticket} />
            <ActionButton
              label={t('counter:sell')}
              busyLabel={t('counter:selling')}
              disabled={!lines.length}
              onPress={charging.charge}
            />
          </VStack>
        )
      }
    >
      <VStack className="gap-xl">
        {completed ? (
          <VStack className="gap-lg">
            <SoldHead sale={completed.sale} />
            {completed.differsFromTicket && <Alert tone="warning" text={t('counter:soldEarlier')} />}
            <SaleDetails sale={completed.sale} change={completed.change} printNow />
          </VStack>
        ) : (
          <VStack className="gap-lg">
            {only ? (
              <Fact icon={Store} label={t('counter:point')} value={counterPointLabel(t, only)} />
            ) : (
              <LabelledField label={t('counter:point')} invalid={submitted && !chosen}>
                <SelectField
                  value={chosen}
                  options={points.map((point) => ({
                    value: point.emission_point_id,
                    label: counterPointLabel(t, point),
                  }))}
                  onChange={charging.pick}
                />
              </LabelledField>
            )}
            <CounterSearch onAdd={ticket.add} />
            <CounterLines lines={lines} onQuantity={ticket.setQuantity} />
            <CounterPayment
              ticket={ticket}
              submitted={submitted}
              refused={charging.refusedBilling}
              currency={currency}
              cap={cap}
            />
          </VStack>
        )}
        {charging.awaitingInvoice.map((saleId) => (
          <PendingInvoice key={saleId} saleId={saleId} onAnswered={() => charging.onInvoiceAnswered(saleId)} />
        ))}
        <CounterSales onOpen={onOpen} />
      </VStack>
    </Screen>
  );
}

/** Shown above the button that charges: a ticket that was emptied and filled again still has its former buyer. */
function InvoiceBuyer({ ticket }: Pick<Till, 'ticket'>) {
  const { t } = useTranslation();
  // A name typed earlier counts only while the billing is set to a named buyer.
  const buyer = useStoreSelector(ticket, ({ billing }) => billing.named && billing.name.trim());
  return (
    buyer && (
      <Text size="label" numberOfLines={1} className="text-center">
        {t('counter:invoiceTo', { buyer })}
      </Text>
    )
  );
}

/**
 * Number and time come from the recorded sale, not from the ticket.
 */
function SoldHead({ sale }: { sale: CounterSale }) {
  const { t } = useTranslation();
  return (
    <HStack className="items-center gap-md">
      <ToneIcon soft icon={CircleCheck} tone="success" size="lg" />
      <VStack className="min-w-0 flex-1">
        <Text size="title">{t('counter:sold', { number: sale.number })}</Text>
        <Caption>{formatDateTime(sale.created_at)}</Caption>
      </VStack>
    </HStack>
  );
}
