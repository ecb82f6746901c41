import TicketPercent from 'lucide-react-native/icons/ticket-percent';

import { formatDeduction } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { SummaryLine } from '@/ui/summary/SummaryLine';

/** The discount of a coupon. `amount` is positive. */
export function SummaryCoupon({ code, amount, currency }: { code: string; amount: string | number; currency: string }) {
  const { t } = useTranslation();
  const label = t('cart:coupon', { code });
  return <SummaryLine icon={TicketPercent} label={label} value={formatDeduction(amount, currency)} tone="success" />;
}
