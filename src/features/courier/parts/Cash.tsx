import Banknote from 'lucide-react-native/icons/banknote';
import CreditCard from 'lucide-react-native/icons/credit-card';
import Wallet from 'lucide-react-native/icons/wallet';

import { useReadCourierCash } from '@/api/courier/courier';
import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { collectsCash } from '@/features/courier/rules/route';
import { Card } from '@/ui/blocks/Card';
import { Fact } from '@/ui/blocks/Fact';
import { RetryAlert } from '@/ui/lists/RetryAlert';
import { Money } from '@/ui/summary/Money';

type Sum = { amount: string; currency: string };

export function CashAtTheDoor({ amount, currency }: Sum) {
  const { t } = useTranslation();
  const collects = collectsCash(amount);
  return (
    <Card tone="well" pad="md" className="w-full">
      <Fact
        icon={collects ? Banknote : CreditCard}
        label={t('courier:cash.atTheDoor')}
        value={
          collects ? (
            <Hinted amount={amount} currency={currency} hint={t('courier:cash.hint')} />
          ) : (
            t('courier:cash.prepaid')
          )
        }
      />
    </Card>
  );
}

/** Shown with or without a route, since the courier hands the cash in after closing the last one. */
export function CashInHand() {
  const { t } = useTranslation();
  const { data: cash, isError, refetch } = useReadCourierCash();
  return (
    <>
      {isError && <RetryAlert text={t('courier:cash.inHandFailed')} onRetry={refetch} />}
      {cash && collectsCash(cash.amount) && (
        <Card stripe="warning">
          <Fact
            icon={Wallet}
            label={t('courier:cash.inHand')}
            value={<Hinted {...cash} hint={t('courier:cash.inHandHint')} />}
          />
        </Card>
      )}
    </>
  );
}

function Hinted({ amount, currency, hint }: Sum & { hint: string }) {
  return (
    <>
      <Money size="total" amount={amount} currency={currency} />
      <Caption>{hint}</Caption>
    </>
  );
}
