import PackageCheck from 'lucide-react-native/icons/package-check';

import { formatDate, formatDateTime } from '@/core/format/dates';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { useClockAt } from '@/design/live/useClockAt';
import { prizeStage, type WonPrize } from '@/features/admin/promotions/rules/promos';
import { StatusBadge } from '@/ui/blocks/StatusBadge';

/** The button to hand over a prize. It appears by itself once the prize is no longer on hold. */
export function PrizeHandover({ prize, onDeliver }: { prize: WonPrize; onDeliver: () => unknown }) {
  const { t } = useTranslation();
  const stage = prizeStage(prize, useClockAt([prize.deliverable_at]));

  if (stage === 'due')
    return <ActionButton size="sm" icon={PackageCheck} label={t('admin:promos.prize.deliver')} onPress={onDeliver} />;
  return prize.delivered_at ? (
    <StatusBadge
      dot
      wrap
      tone="success"
      label={t('admin:promos.prize.deliveredOn', { date: formatDate(prize.delivered_at) })}
    />
  ) : (
    <StatusBadge
      dot
      wrap
      tone="info"
      label={t('admin:promos.prize.held', { date: formatDateTime(prize.deliverable_at) })}
    />
  );
}
