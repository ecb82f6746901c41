import { createContext, type ReactNode, use } from 'react';

import { useSteady } from '@/design/buttons/useSteady';

type Form = {
  /** What the return key does in a single-line field without an `onSubmit` of its own. */
  submit: () => void;
  /** Told of every key. */
  type: () => void;
};

const FormContext = createContext<Form | null>(null);

export const useFormAround = () => use(FormContext);

type Props = { onSubmit?: () => void; onType?: () => void; children: ReactNode };

/** Hands out lasting functions: new ones would redraw every field of a form at each key typed into one. */
export function FormAround({ onSubmit, onType, children }: Props) {
  const submit = useSteady(() => onSubmit?.());
  const type = useSteady(() => onType?.());
  return <FormContext value={{ submit, type }}>{children}</FormContext>;
}
