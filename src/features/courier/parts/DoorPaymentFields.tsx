import type { ReactNode } from 'react';

import { currencySymbol, formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import type { DoorPayment } from '@/features/courier/model/useDoorPayment';
import { Card } from '@/ui/blocks/Card';
import { CheckRow } from '@/ui/choices/CheckRow';
import { FieldError } from '@/ui/fields/FieldError';
import { LabelledField } from '@/ui/fields/LabelledField';
import { TextField } from '@/ui/fields/TextField';
import { Money } from '@/ui/summary/Money';

type Props = {
  payment: DoorPayment;
  currency: string | undefined;
  submitted: boolean;
};

export function DoorPaymentFields({ payment, currency, submitted }: Props) {
  const { t } = useTranslation();
  const error =
    (payment.transfer === null && t('validation.amount')) ||
    (payment.overLimit && t('courier:door.overLimit', { amount: formatMoney(payment.cashLimit ?? 0, currency) })) ||
    (payment.overDue ? t('courier:door.overDue') : null);

  return (
    <Card tone="well" pad="md" className="gap-md">
      <Line label={t('courier:door.due')}>
        <Money size="total" amount={payment.due} currency={currency} />
      </Line>
      <LabelledField label={t('courier:door.cash')} invalid={!!error} error={error}>
        <TextField kind="decimal" prefix={currencySymbol(currency)} value={payment.cash} onChange={payment.setCash} />
      </LabelledField>
      <Line label={t('courier:door.transfer')}>
        {payment.transfer !== null && <Money amount={payment.transfer} currency={currency} />}
      </Line>
      {Number(payment.transfer) > 0 && (
        <VStack className="gap-xs">
          <CheckRow label={t('courier:door.seen')} value={payment.seen} onChange={payment.setSeen} />
          {submitted && !payment.seen && <FieldError text={t('courier:door.unseen')} />}
        </VStack>
      )}
    </Card>
  );
}

function Line({ label, children }: { label: string; children: ReactNode }) {
  return (
    <HStack className="items-center justify-between gap-md">
      <Text className="shrink text-app-text-muted">{label}</Text>
      {children}
    </HStack>
  );
}
