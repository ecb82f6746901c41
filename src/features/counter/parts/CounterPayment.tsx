import ReceiptText from 'lucide-react-native/icons/receipt-text';
import Wallet from 'lucide-react-native/icons/wallet';

import { currencySymbol, formatMoney, toCents } from '@/core/money';
import { useTranslation } from '@/core/translation';
import { Alert } from '@/design/feedback/Alert';
import { VStack } from '@/design/VStack';
import type { CounterTicket } from '@/features/counter/model/useCounterTicket';
import { type Channel, COUNTER_CHANNELS } from '@/features/counter/rules/ticket';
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

type Props = { ticket: CounterTicket; tried: boolean; currency: string; cap: string | null | undefined };

/** What the ticket comes to, how it is paid, and whom its invoice goes to. */
export function CounterPayment({ ticket, tried, currency, cap }: Props) {
  const { t } = useTranslation();
  const { total, change, paid, pay, payAllIn } = ticket;
  const balance = ticketBalance(t, ticket, currency);
  const prefix = currencySymbol(currency);
  const allIn = ticket.lines.length ? COUNTER_CHANNELS.filter((channel) => paid[channel] === total) : [];

  return (
    <VStack className="gap-lg">
      <SummaryCard>
        <SummaryLine total highlight label={t('counter:total')} value={formatMoney(total, currency)} />
        {toCents(change) > 0 && (
          <SummaryLine tone="success" label={t('counter:change')} value={formatMoney(change, currency)} />
        )}
      </SummaryCard>
      {balance && <Alert fill="soft" {...balance} />}

      <Card className="gap-lg">
        <PanelHeading icon={Wallet}>{t('counter:payment')}</PanelHeading>
        <ChipRow>
          {COUNTER_CHANNELS.map((channel) => (
            <AllIn key={channel} channel={channel} selected={allIn.includes(channel)} onPress={payAllIn} />
          ))}
        </ChipRow>
        {COUNTER_CHANNELS.map((channel) => (
          <Amount
            key={channel}
            channel={channel}
            prefix={prefix}
            text={paid[channel]}
            invalid={ticket.unreadable.includes(channel)}
            onChange={pay}
          />
        ))}
        {ticket.paysCash && (
          <LabelledField
            optional
            label={t('counter:handed')}
            invalid={ticket.handedUnreadable || (tried && ticket.handedShort)}
          >
            <TextField kind="decimal" prefix={prefix} value={ticket.handed} onChange={ticket.setHanded} />
          </LabelledField>
        )}
      </Card>

      <Card className="gap-lg">
        <PanelHeading icon={ReceiptText}>{t('counter:invoice')}</PanelHeading>
        <BillingFields
          staff
          billing={ticket.billing}
          onChange={ticket.changeBilling}
          invalid={tried && !ticket.invoiceReady}
          capNotice={capNotice(t, total, cap, currency)}
        />
        <LabelledField optional label={t('counter:email')}>
          <TextField kind="email" value={ticket.email} onChange={ticket.setEmail} />
        </LabelledField>
      </Card>
    </VStack>
  );
}

function AllIn({
  channel,
  selected,
  onPress,
}: {
  channel: Channel;
  selected: boolean;
  onPress: CounterTicket['payAllIn'];
}) {
  const { t } = useTranslation();
  return <Chip label={t(`counter:allIn.${channel}`)} selected={selected} onPress={() => onPress(channel)} />;
}

type AmountProps = { channel: Channel; prefix: string; text: string; invalid: boolean; onChange: CounterTicket['pay'] };

function Amount({ channel, prefix, text, invalid, onChange }: AmountProps) {
  const { t } = useTranslation();
  return (
    <LabelledField label={t(`counter:channel.${channel}`)} invalid={invalid}>
      <TextField kind="decimal" prefix={prefix} value={text} onChange={(typed) => onChange(channel, typed)} />
    </LabelledField>
  );
}
