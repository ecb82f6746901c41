import type { UseQueryResult } from '@tanstack/react-query';
import HandCoins from 'lucide-react-native/icons/hand-coins';

import { useTranslation } from '@/core/translation';
import { Loading } from '@/design/feedback/Loading';
import { RetryState } from '@/ui/lists/RetryState';

/** Stands in place of figures that aren't there yet or couldn't be read again: nobody should pay by old ones. */
export function UnreadSettlement({ read }: { read: Pick<UseQueryResult<unknown, unknown>, 'isError' | 'refetch'> }) {
  const { t } = useTranslation();
  if (!read.isError) return <Loading />;
  return <RetryState icon={HandCoins} title={t('settlements:admin.failed')} onRetry={() => void read.refetch()} />;
}
