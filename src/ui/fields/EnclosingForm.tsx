import { createContext, type ReactNode, use } from 'react';
import type { View } from 'react-native';

import { useLatestHandler } from '@/design/buttons/useLatestHandler';

type Form = {
  /** What the return key does in a single-line field without an `onSubmit` of its own. */
  submit: () => void;
  /** Told of every key, and of photos: what would be lost with the form. */
  markDirty: () => void;
  /** Scrolls the form until this view is at its top. */
  scrollTo?: (view: View | null) => void;
};

const FormContext = createContext<Form | null>(null);

export const useEnclosingForm = () => use(FormContext);

type Props = Pick<Form, 'scrollTo'> & { onSubmit?: () => void; onDirty?: () => void; children: ReactNode };

/** Hands out lasting functions: new ones would redraw every field of a form at each key typed into one. */
export function EnclosingForm({ onSubmit, onDirty, scrollTo, children }: Props) {
  const submit = useLatestHandler(() => onSubmit?.());
  const markDirty = useLatestHandler(() => onDirty?.());
  return <FormContext value={{ submit, markDirty, scrollTo }}>{children}</FormContext>;
}
