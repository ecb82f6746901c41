import { HStack } from '@/design/HStack';
import { Chip } from '@/ui/choices/Chip';
import { LabelledField } from '@/ui/fields/LabelledField';

type Props = {
  label: string;
  reasons: readonly { reason_id: string; label: string }[];
  /** A reason's id, or an empty string. */
  selected: string;
  onSelect: (reasonId: string) => void;
  error?: string | null;
};

export function ReasonChips({ label, reasons, selected, onSelect, error }: Props) {
  return (
    <LabelledField label={label} invalid={Boolean(error)} error={error}>
      <HStack className="flex-wrap gap-sm">
        {reasons.map((reason) => (
          <Chip
            key={reason.reason_id}
            label={reason.label}
            selected={reason.reason_id === selected}
            onPress={() => onSelect(reason.reason_id)}
          />
        ))}
      </HStack>
    </LabelledField>
  );
}
