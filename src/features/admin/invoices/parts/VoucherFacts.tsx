import Calendar from 'lucide-react-native/icons/calendar';
import KeyRound from 'lucide-react-native/icons/key-round';
import Mail from 'lucide-react-native/icons/mail';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import Server from 'lucide-react-native/icons/server';
import UserRound from 'lucide-react-native/icons/user-round';

import type { ElectronicDocument } from '@/api/types/electronicDocument';
import { formatDate, formatDateTime } from '@/core/format/dates';
import { useTranslation } from '@/core/format/translation';
import { Text } from '@/design/Text';
import { INK } from '@/design/tokens/tones';
import { VStack } from '@/design/VStack';
import { documentBuyer, environmentCaption } from '@/features/invoicing/rules/voucherCaptions';
import { voucherMail } from '@/features/invoicing/rules/voucherProgress';
import { Card } from '@/ui/blocks/Card';
import { Fact } from '@/ui/blocks/Fact';

type Props = { voucher: ElectronicDocument };

export function VoucherFacts({ voucher }: Props) {
  const { t } = useTranslation();
  const { buyer_email, issued_on, access_key, reason } = voucher;
  return (
    <Card tone="well" className="gap-md">
      <Fact icon={UserRound} label={t('invoicing:detail.buyer')} value={documentBuyer(t, voucher)} />
      <Fact icon={Mail} label={t('invoicing:detail.email')} value={buyer_email || t('invoicing:detail.noEmail')} />
      <Fact icon={Calendar} label={t('invoicing:detail.issuedOn')} value={formatDate(issued_on)} />
      <Fact
        icon={KeyRound}
        label={t('invoicing:detail.accessKey')}
        value={
          <Text selectable size="label" className="tabular-nums">
            {access_key}
          </Text>
        }
      />
      <Fact icon={Server} label={t('invoicing:detail.environment')} value={environmentCaption(t, voucher)} />
      {!!reason && <Fact icon={MessageSquareText} label={t('invoicing:detail.reason')} value={reason} />}
      <Notes voucher={voucher} />
    </Card>
  );
}

function Notes({ voucher }: Props) {
  const { t } = useTranslation();
  const { modified_number: number, authorized_at: at } = voucher;
  const quiet = (text: string) => ({ tone: 'neutral', text }) as const;
  const notes = [
    number ? quiet(t('invoicing:detail.modifies', { number })) : null,
    at ? quiet(t('invoicing:detail.authorizedAt', { date: formatDateTime(at) })) : null,
    voucherMail(t, voucher),
  ].filter((note) => note !== null);

  if (!notes.length) return null;
  return (
    <VStack className="gap-xs border-t border-app-border pt-md">
      {notes.map(({ tone, text }) => (
        <Text key={text} size="caption" className={INK[tone]}>
          {text}
        </Text>
      ))}
    </VStack>
  );
}
