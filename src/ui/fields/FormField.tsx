import type { ReactNode } from 'react';
import {
  type Control,
  type ControllerRenderProps,
  type FieldPath,
  type FieldValues,
  useController,
} from 'react-hook-form';
import type { ZodObject, ZodType } from 'zod';

import { LabelledField } from '@/ui/fields/LabelledField';

type Props<Values extends FieldValues, Name extends FieldPath<Values>, Sent> = {
  control: Control<Values, unknown, Sent>;
  /** The record that the form is held to. */
  schema: ZodObject<Record<string, ZodType>>;
  name: Name;
  label: string;
  hint?: string;
  /** Overrules the record. */
  optional?: boolean;
  render: (field: ControllerRenderProps<Values, Name>, invalid: boolean) => ReactNode;
};

/** One entry of a form, with its label and what is wrong with it. */
export function FormField<Values extends FieldValues, Name extends FieldPath<Values>, Sent>({
  control,
  schema,
  name,
  label,
  hint,
  optional,
  render,
}: Props<Values, Name, Sent>) {
  const { field, fieldState } = useController({ control, name });
  const { error } = fieldState;
  return (
    <LabelledField
      label={label}
      hint={hint}
      optional={optional ?? mayStayEmpty(schema.shape[name])}
      invalid={Boolean(error)}
      error={error?.message}
    >
      {render(field, Boolean(error))}
    </LabelledField>
  );
}

/** What has a default is filled in, not left out. */
function mayStayEmpty(entry: ZodType | undefined) {
  const missing = entry?.safeParse(undefined);
  if (missing?.success) return missing.data === undefined;
  return Boolean(entry?.safeParse(null).success);
}
