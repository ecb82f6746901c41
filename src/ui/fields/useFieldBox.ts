import { classes } from '@/design/theme/classes';
import { useFieldFrame } from '@/ui/fields/LabelledField';

/** Classes of the box that a field's value stands in, whether it is drawn as refused, and what its frame calls it. */
export function useFieldBox(invalid: boolean, active = false) {
  const frame = useFieldFrame();
  const refused = invalid || Boolean(frame?.invalid);
  const edge = refused ? 'border-app-danger' : active ? 'border-app-primary' : 'border-app-border';
  return {
    refused,
    name: frame?.label,
    box: classes('min-h-control-field flex-row items-center gap-sm rounded-md border bg-app-surface px-md py-xs', edge),
  };
}
