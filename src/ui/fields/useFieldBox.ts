import { classes } from '@/design/theme/classes';
import { useFieldFrame } from '@/ui/fields/LabelledField';

/**
 * Classes of the box that a field's value stands in, whether it is drawn as refused, what its frame calls it, and what
 * is spoken with it: the text with `valueId`, and the frame's error.
 */
export function useFieldBox(invalid: boolean, active = false, valueId?: string) {
  const frame = useFieldFrame();
  const refused = invalid || Boolean(frame?.invalid);
  const edge = refused ? 'border-app-danger' : active ? 'border-app-primary' : 'border-app-border';
  const ids = [valueId, frame?.error?.id].filter(Boolean);
  return {
    refused,
    name: frame?.label,
    box: classes('min-h-control-field flex-row items-center gap-sm rounded-md border bg-app-surface px-md py-xs', edge),
    // A browser reads texts on the page, a phone the hint.
    spoken: { 'aria-describedby': ids.join(' ') || undefined, accessibilityHint: frame?.error?.text },
  };
}
