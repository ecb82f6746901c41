import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { Alert } from '@/design/feedback/Alert';

type Amount = number | string;
type Props = { total: Amount; cash: Amount; transfer: Amount; currency: string };

/** Tells that the courier takes only a part of a high total in cash. */
export function CashCapNotice({ total, cash, transfer, currency }: Props) {
  const { t } = useTranslation();
  const money = (amount: Amount) => formatMoney(amount, currency);
  return (
    <Alert
      tone="warning"
      text={t('checkout:cashCap', { total: money(total), cash: money(cash), transfer: money(transfer) })}
    />
  );
}
