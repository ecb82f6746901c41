import { createContext, type ReactNode, use } from 'react';

import { useSteady } from '@/design/buttons/useSteady';

const SubmitContext = createContext<(() => void) | undefined>(undefined);

/** What the return key does in a single-line field without an `onSubmit` of its own. */
export const useReturnSubmit = () => use(SubmitContext);

/** Hands out one lasting function: a new one would redraw every field of a form at each key typed into one. */
export function ReturnSubmits({ onSubmit, children }: { onSubmit?: () => void; children: ReactNode }) {
  const submit = useSteady(() => onSubmit?.());
  return <SubmitContext value={submit}>{children}</SubmitContext>;
}
