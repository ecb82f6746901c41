import type { FieldPath } from 'react-hook-form';

import type { PromoPeriod } from '@/api/types/promoPeriod';
import { dayClosing, dayOpening } from '@/core/format/dates';
import { DayEdge } from '@/ui/fields/Entries';
import type { Fields } from '@/ui/model/useEditor';

type Props<Draft extends PromoPeriod> = Fields<Draft> & {
  startLabel: string;
  startHint?: string;
  endLabel: string;
  endHint?: string;
};

/** Two days: the period begins with the first and ends with the end of the last. */
export function PeriodFields<Draft extends PromoPeriod>({
  startLabel,
  startHint,
  endLabel,
  endHint,
  ...fields
}: Props<Draft>) {
  return (
    <>
      <DayEdge
        {...fields}
        name={'starts_at' as FieldPath<Draft>}
        label={startLabel}
        hint={startHint}
        instant={dayOpening}
      />
      <DayEdge {...fields} name={'ends_at' as FieldPath<Draft>} label={endLabel} hint={endHint} instant={dayClosing} />
    </>
  );
}
