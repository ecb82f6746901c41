import ReceiptText from 'lucide-react-native/icons/receipt-text';
import Wallet from 'lucide-react-native/icons/wallet';

import { usePart, useStore } from '@/core/createStore';
import { currencySymbol, formatMoney, toCents } from '@/core/money';
import { useTranslation } from '@/core/translation';
import { Alert } from '@/design/feedback/Alert';
import { VStack } from '@/design/VStack';
import type { CounterTicket } from '@/features/counter/model/startTicket';
import { type Channel, COUNTER_CHANNELS, readsAsPaid, sumsOf, ticketTotal } from '@/features/counter/rules/ticket';
import { ticketBalance } from '@/features/counter/rules/tillTexts';
import { BillingFields } from '@/features/invoicing/parts/BillingFields';
import { capNotice } from '@/features/invoicing/rules/billing';
import { Card } from '@/ui/blocks/Card';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { Chip } from '@/ui/choices/Chip';
import { ChipRow } from '@/ui/choices/ChipRow';
import { LabelledField } from '@/ui/fields/LabelledField';
import { TextField } from '@/ui/fields/TextField';
import { SummaryCard } from '@/ui/summary/SummaryCard';
import { SummaryLine } from '@/ui/summary/SummaryLine';

type Props = { ticket: CounterTicket; currency: string; cap: string | null | undefined; tried: boolean };

/** What the ticket comes to, how it is paid, and whom its invoice goes to. */
export function CounterPayment(props: Props) {
  return (
    <VStack className="gap-lg">
      <Totals {...props} />
      <Balance {...props} />
      <Payment {...props} />
      <Invoice {...props} />
    </VStack>
  );
}

function Totals({ ticket, currency, cap }: Props) {
  const { t } = useTranslation();
  const total = usePart(ticket, ticketTotal);
  const change = usePart(ticket, (now) => sumsOf(now, cap).change);
  return (
    <SummaryCard>
      <SummaryLine total highlight label={t('counter:total')} value={formatMoney(total, currency)} />
      {toCents(change) > 0 && (
        <SummaryLine tone="success" label={t('counter:change')} value={formatMoney(change, currency)} />
      )}
    </SummaryCard>
  );
}

function Balance({ ticket, currency, cap }: Props) {
  const { t } = useTranslation();
  const now = useStore(ticket);
  const balance = ticketBalance(t, { ...now, ...sumsOf(now, cap) }, currency);
  return balance && <Alert fill="soft" {...balance} />;
}

function Payment(props: Props) {
  const { t } = useTranslation();
  const { ticket, currency } = props;
  return (
    <Card className="gap-lg">
      <PanelHeading icon={Wallet}>{t('counter:payment')}</PanelHeading>
      <ChipRow>
        {COUNTER_CHANNELS.map((channel) => (
          <AllIn key={channel} ticket={ticket} channel={channel} />
        ))}
      </ChipRow>
      {COUNTER_CHANNELS.map((channel) => (
        <Amount key={channel} ticket={ticket} channel={channel} currency={currency} />
      ))}
      <Handed {...props} />
    </Card>
  );
}

type ChannelProps = Pick<Props, 'ticket'> & { channel: Channel };

function AllIn({ ticket, channel }: ChannelProps) {
  const { t } = useTranslation();
  const selected = usePart(ticket, (now) => now.lines.length > 0 && now.paid[channel] === ticketTotal(now));
  return <Chip label={t(`counter:allIn.${channel}`)} selected={selected} onPress={() => ticket.payAllIn(channel)} />;
}

function Amount({ ticket, channel, currency }: ChannelProps & Pick<Props, 'currency'>) {
  const { t } = useTranslation();
  const text = usePart(ticket, ({ paid }) => paid[channel]);
  return (
    <LabelledField label={t(`counter:channel.${channel}`)} invalid={!readsAsPaid(channel, text)}>
      <TextField
        kind="decimal"
        prefix={currencySymbol(currency)}
        value={text}
        onChange={(typed) => ticket.pay(channel, typed)}
      />
    </LabelledField>
  );
}

function Handed({ ticket, currency, cap, tried }: Props) {
  const { t } = useTranslation();
  const now = useStore(ticket);
  const { paysCash, handedUnreadable, handedShort } = sumsOf(now, cap);
  if (!paysCash) return null;
  return (
    <LabelledField optional label={t('counter:handed')} invalid={handedUnreadable || (tried && handedShort)}>
      <TextField kind="decimal" prefix={currencySymbol(currency)} value={now.handed} onChange={ticket.setHanded} />
    </LabelledField>
  );
}

function Invoice({ ticket, currency, cap, tried }: Props) {
  const { t } = useTranslation();
  const now = useStore(ticket);
  const { total, invoiceReady } = sumsOf(now, cap);
  return (
    <Card className="gap-lg">
      <PanelHeading icon={ReceiptText}>{t('counter:invoice')}</PanelHeading>
      <BillingFields
        staff
        billing={now.billing}
        onChange={ticket.changeBilling}
        invalid={tried && !invoiceReady}
        capNotice={capNotice(t, total, cap, currency)}
      />
      <LabelledField optional label={t('counter:email')}>
        <TextField kind="email" value={now.email} onChange={ticket.setEmail} />
      </LabelledField>
    </Card>
  );
}
