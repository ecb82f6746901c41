import { createContext, type ReactNode, use } from 'react';
import type { View } from 'react-native';

import { useLatestHandler } from '@/design/buttons/useLatestHandler';

type Form = {
  /** What the return key does in a single-line field without an `onSubmit` of its own. */
  submit: () => void;
  /** Told of every key, and of photos: what would be lost with the form. */
  fill: () => void;
  /** Scrolls the form until this view is at its top. */
  scrollTo?: (view: View | null) => void;
};

const FormContext = createContext<Form | null>(null);

export const useFormAround = () => use(FormContext);

type Props = Pick<Form, 'scrollTo'> & { onSubmit?: () => void; onFill?: () => void; children: ReactNode };

/** Hands out lasting functions: new ones would redraw every field of a form at each key typed into one. */
export function FormAround({ onSubmit, onFill, scrollTo, children }: Props) {
  const submit = useLatestHandler(() => onSubmit?.());
  const fill = useLatestHandler(() => onFill?.());
  return <FormContext value={{ submit, fill, scrollTo }}>{children}</FormContext>;
}
