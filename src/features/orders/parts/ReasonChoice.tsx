import type { UseQueryResult } from '@tanstack/react-query';

import type { Reason } from '@/api/types/reason';
import { useTranslation } from '@/core/format/translation';
import { Loading } from '@/design/feedback/Loading';
import { ReasonChips } from '@/ui/choices/ReasonChips';
import { RetryAlert } from '@/ui/lists/RetryAlert';

type Props = {
  label: string;
  reasons: UseQueryResult<Pick<Reason, 'reason_id' | 'label'>[], unknown>;
  selected: string;
  onSelect: (reasonId: string) => void;
  /** The form was submitted without a reason. */
  missing: boolean;
};

/** Chips with the server's reasons for a cancellation or a return. */
export function ReasonChoice({ reasons, missing, ...chips }: Props) {
  const { t } = useTranslation();
  if (reasons.isLoadingError) return <RetryAlert text={t('orders:cancel.reasonsFailed')} onRetry={reasons.refetch} />;
  if (!reasons.data) return <Loading size="inline" />;
  return <ReasonChips {...chips} reasons={reasons.data} error={missing ? t('validation.required') : null} />;
}
