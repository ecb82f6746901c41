import type { PromoPeriod } from '@/api/types/promoPeriod';
import { useTranslation } from '@/core/format/translation';
import { PeriodFields } from '@/features/admin/parts/PeriodFields';
import type { Fields } from '@/ui/model/useEditor';

/** A promotion's first and last day. `endHint` explains when it ends without a last day. */
export function PromoDates<Draft extends PromoPeriod>(props: Fields<Draft> & { endHint: string }) {
  const { t } = useTranslation();
  return (
    <PeriodFields
      {...props}
      startLabel={t('admin:promos.form.startsAt')}
      startHint={t('admin:promos.form.startsAtHint')}
      endLabel={t('admin:promos.form.endsAt')}
    />
  );
}
