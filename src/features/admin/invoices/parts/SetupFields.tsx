import { Controller, type FieldPath, type FieldValues } from 'react-hook-form';

import type { Fields } from '@/features/admin/invoices/model/useSetupForm';
import { ToggleRow } from '@/ui/choices/ToggleRow';
import { FormField } from '@/ui/fields/FormField';
import { TextField } from '@/ui/fields/TextField';

type Entry<Draft extends FieldValues> = Fields<Draft> & { name: FieldPath<Draft>; label: string };

type TextProps = { hint?: string; digits?: boolean };

/** Taken as typed; where the record allows it, a blank one is null. */
export function TextEntry<Draft extends FieldValues>({ digits, ...entry }: Entry<Draft> & TextProps) {
  const nullable = entry.schema.shape[entry.name]?.safeParse(null).success;
  return (
    <FormField
      {...entry}
      render={({ value, onChange, ref }) => (
        <TextField
          ref={ref}
          kind={digits ? 'integer' : 'text'}
          value={value ?? ''}
          onChange={(text) => onChange(nullable && !text.trim() ? null : text)}
        />
      )}
    />
  );
}

export function SwitchEntry<Draft extends FieldValues>({ control, name, label }: Entry<Draft>) {
  return (
    <Controller
      control={control}
      name={name}
      render={({ field }) => <ToggleRow label={label} value={field.value} onChange={field.onChange} />}
    />
  );
}
