import { typedCount } from '@/core/format/numbers';
import { TextField, type TextFieldProps } from '@/ui/fields/TextField';

type Props = Pick<TextFieldProps, 'label' | 'placeholder' | 'invalid' | 'ref'> & {
  /** Null if the field is empty. */
  value: number | null | undefined;
  onChange: (value: number | null) => void;
};

export function CountField({ value, onChange, ...rest }: Props) {
  return (
    <TextField
      {...rest}
      kind="integer"
      value={value?.toString() ?? ''}
      onChange={(text) => onChange(typedCount(text))}
    />
  );
}
