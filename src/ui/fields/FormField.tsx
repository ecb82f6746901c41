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
  /** The schema that validates the form. */
  schema: ZodObject<Record<string, ZodType>>;
  name: Name;
  label: string;
  hint?: string;
  /** By default, whether the schema allows an empty field. */
  optional?: boolean;
  render: (field: ControllerRenderProps<Values, Name>, invalid: boolean) => ReactNode;
};

/** A field of a form, with its label and validation error. */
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

/** A field with a default value isn't optional. */
function mayStayEmpty(entry: ZodType | undefined) {
  const missing = entry?.safeParse(undefined);
  if (missing?.success) return missing.data === undefined;
  return Boolean(entry?.safeParse(null).success);
}
