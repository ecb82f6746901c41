import ReceiptText from 'lucide-react-native/icons/receipt-text';
import Wallet from 'lucide-react-native/icons/wallet';

import { currencySymbol, formatMoney, toCents } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { isUnreadable } from '@/core/format/typedMoney';
import { useStoreSelector, useStore } from '@/core/storage/createStore';
import { Alert } from '@/design/feedback/Alert';
import { HStack } from '@/design/HStack';
import { VStack } from '@/design/VStack';
import type { CounterTicket } from '@/features/counter/model/startTicket';
import { type Channel, COUNTER_CHANNELS, sumsOf } from '@/features/counter/rules/ticket';
import { ticketBalance } from '@/features/counter/rules/tillTexts';
import { BillingFields } from '@/features/invoicing/parts/BillingFields';
import { type BillingDraft, capNotice } from '@/features/invoicing/rules/billing';
import { Card } from '@/ui/blocks/Card';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { Chip } from '@/ui/choices/Chip';
import { LabelledField } from '@/ui/fields/LabelledField';
import { TextField } from '@/ui/fields/TextField';
import { SummaryCard } from '@/ui/summary/SummaryCard';
import { SummaryLine } from '@/ui/summary/SummaryLine';

type Props = {
  ticket: CounterTicket;
  currency: string;
  cap: string | null | undefined;
  submitted: boolean;
  /** The buyer's data that the server refused. */
  refused?: BillingDraft;
};

/** The ticket's total, its payment, and the buyer on its invoice. */
export function CounterPayment({ ticket, currency, cap, submitted, refused }: Props) {
  const { t } = useTranslation();
  const current = useStore(ticket);
  // Added up only here, since a long ticket takes a while. The parts below get plain values, so they seldom redraw.
  const sums = sumsOf(current, cap);
  const balance = ticketBalance(t, { ...current, ...sums }, currency);
  return (
    <VStack className="gap-lg">
      <Totals total={sums.total} change={sums.change} currency={currency} />
      {balance && <Alert fill="soft" tone={balance.tone} text={balance.text} />}
      <Payment
        ticket={ticket}
        total={current.lines.length ? sums.total : null}
        currency={currency}
        paysCash={sums.paysCash}
        handedUnreadable={sums.handedUnreadable}
        handedShort={submitted && sums.handedShort}
      />
      <Invoice
        ticket={ticket}
        capNotice={capNotice(t, sums.total, cap, currency)}
        invalid={submitted && !sums.invoiceReady}
        refused={refused}
      />
    </VStack>
  );
}

function Totals({ total, change, currency }: { total: string; change: string; currency: string }) {
  const { t } = useTranslation();
  return (
    <SummaryCard>
      <SummaryLine total highlight label={t('counter:total')} value={formatMoney(total, currency)} />
      {toCents(change) > 0 && (
        <SummaryLine tone="success" label={t('counter:change')} value={formatMoney(change, currency)} />
      )}
    </SummaryCard>
  );
}

type PaymentProps = Pick<Props, 'ticket' | 'currency'> & {
  /** Null while there is nothing to pay. */
  total: string | null;
  paysCash: boolean;
  handedUnreadable: boolean;
  handedShort: boolean;
};

function Payment({ ticket, total, currency, paysCash, handedUnreadable, handedShort }: PaymentProps) {
  const { t } = useTranslation();
  const prefix = currencySymbol(currency);
  return (
    <Card className="gap-lg">
      <PanelHeading icon={Wallet}>{t('counter:payment')}</PanelHeading>
      <HStack className="flex-wrap gap-sm">
        {COUNTER_CHANNELS.map((channel) => (
          <AllIn key={channel} ticket={ticket} channel={channel} total={total} />
        ))}
      </HStack>
      {COUNTER_CHANNELS.map((channel) => (
        <Amount key={channel} ticket={ticket} channel={channel} prefix={prefix} />
      ))}
      {paysCash && (
        <LabelledField
          optional
          label={t('counter:handed')}
          invalid={handedUnreadable || handedShort}
          error={handedUnreadable ? t('validation.amount') : null}
        >
          <Handed ticket={ticket} prefix={prefix} />
        </LabelledField>
      )}
    </Card>
  );
}

type ChannelProps = { ticket: CounterTicket; channel: Channel };

function AllIn({ ticket, channel, total }: ChannelProps & Pick<PaymentProps, 'total'>) {
  const { t } = useTranslation();
  const selected = useStoreSelector(ticket, ({ paid }) => paid[channel] === total);
  return <Chip label={t(`counter:allIn.${channel}`)} selected={selected} onPress={() => ticket.payAllIn(channel)} />;
}

function Amount({ ticket, channel, prefix }: ChannelProps & { prefix: string }) {
  const { t } = useTranslation();
  const text = useStoreSelector(ticket, ({ paid }) => paid[channel]);
  return (
    <LabelledField label={t(`counter:channel.${channel}`)} invalid={isUnreadable(text)} error={t('validation.amount')}>
      <TextField kind="decimal" prefix={prefix} value={text} onChange={(typed) => ticket.pay(channel, typed)} />
    </LabelledField>
  );
}

function Handed({ ticket, prefix }: { ticket: CounterTicket; prefix: string }) {
  const handed = useStoreSelector(ticket, (current) => current.handed);
  return <TextField kind="decimal" prefix={prefix} value={handed} onChange={ticket.setHanded} />;
}

type InvoiceProps = Pick<Props, 'ticket' | 'refused'> & { capNotice: string | null; invalid: boolean };

function Invoice({ ticket, ...notes }: InvoiceProps) {
  const { t } = useTranslation();
  const { billing, email } = useStore(ticket);
  return (
    <Card className="gap-lg">
      <PanelHeading icon={ReceiptText}>{t('counter:invoice')}</PanelHeading>
      <BillingFields staff billing={billing} onChange={ticket.changeBilling} {...notes} />
      <LabelledField optional label={t('counter:email')}>
        <TextField kind="email" value={email} onChange={ticket.setEmail} />
      </LabelledField>
    </Card>
  );
}
