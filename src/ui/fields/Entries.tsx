import { type FieldPath, type FieldValues, useController } from 'react-hook-form';

import { dayOpening, instantDay } from '@/core/format/dates';
import { ToggleRow } from '@/ui/choices/ToggleRow';
import { CountField } from '@/ui/fields/CountField';
import { DateField } from '@/ui/fields/DateField';
import { FormField } from '@/ui/fields/FormField';
import { TextField, type TextFieldProps } from '@/ui/fields/TextField';
import type { Fields } from '@/ui/model/useEditor';

type Entry<Draft extends FieldValues> = Fields<Draft> & { name: FieldPath<Draft>; label: string; hint?: string };

type Typing = Pick<TextFieldProps, 'kind' | 'prefix' | 'suffix' | 'placeholder' | 'disabled'>;

type TextProps<Draft extends FieldValues> = Entry<Draft> & Typing & { tidy?: (typed: string) => string };

/** A text field of a form. Blank becomes null if the schema allows that. */
export function TextEntry<Draft extends FieldValues>({
  control,
  schema,
  name,
  label,
  hint,
  tidy = String,
  ...typing
}: TextProps<Draft>) {
  const nullable = schema.shape[name]?.safeParse(null).success;
  const held = (typed: string) => (nullable && !typed.trim() ? null : tidy(typed));
  return (
    <FormField
      {...{ control, schema, name, label, hint }}
      render={({ value, onChange, ref }) => (
        <TextField {...typing} ref={ref} value={value ?? ''} onChange={(typed) => onChange(held(typed))} />
      )}
    />
  );
}

/** A field for a whole number. `emptied` is the value of an empty field. */
export function CountEntry<Draft extends FieldValues>({ emptied, ...entry }: Entry<Draft> & { emptied: 0 | null }) {
  return (
    <FormField
      {...entry}
      render={({ value, onChange, ref }) => (
        <CountField ref={ref} value={value} onChange={(count) => onChange(count ?? emptied)} />
      )}
    />
  );
}

export function SwitchEntry<Draft extends FieldValues>({ control, name, label, hint }: Entry<Draft>) {
  const { field } = useController({ control, name });
  return <ToggleRow label={label} hint={hint} value={field.value} onChange={field.onChange} />;
}

/** A date field for an instant. `instant` makes one from the chosen day; without a change the old instant stays. */
export function DayEdge<Draft extends FieldValues>({
  instant,
  ...entry
}: Entry<Draft> & { instant: typeof dayOpening }) {
  return (
    <FormField
      {...entry}
      render={({ value, onChange }) => (
        <DateField clearable value={instantDay(value)} onChange={(day) => onChange(day ? instant(day) : null)} />
      )}
    />
  );
}
