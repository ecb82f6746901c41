import { classes } from '@/design/theme/classes';
import { useFieldFrame } from '@/ui/fields/LabelledField';

/**
 * For a control that may be inside a `LabelledField`: the classes of its `box`, its label (`name`), whether it is
 * invalid, and accessibility props that link it to its error and to the visible text with the id `valueId`.
 */
export function useFieldBox(invalid: boolean, active = false, valueId?: string) {
  const frame = useFieldFrame();
  const isInvalid = invalid || Boolean(frame?.invalid);
  const edge = isInvalid ? 'border-app-danger' : active ? 'border-app-primary' : 'border-app-border';
  const ids = [valueId, frame?.error?.id].filter(Boolean);
  return {
    isInvalid,
    name: frame?.label,
    box: classes('min-h-control-field flex-row items-center gap-sm rounded-md border bg-app-surface px-md py-xs', edge),
    // Browsers read the linked elements, phones the hint.
    accessibility: { 'aria-describedby': ids.join(' ') || undefined, accessibilityHint: frame?.error?.text },
  };
}
