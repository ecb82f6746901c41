import { createContext, type ReactNode, use, useLayoutEffect, useRef } from 'react';

const SubmitContext = createContext<(() => void) | undefined>(undefined);

/** What the return key does in a single-line field without an `onSubmit` of its own. */
export const useReturnSubmit = () => use(SubmitContext);

/** Hands out one lasting function: a new one would redraw every field of a form at each key typed into one. */
export function ReturnSubmits({ onSubmit, children }: { onSubmit?: () => void; children: ReactNode }) {
  const latest = useRef(onSubmit);
  useLayoutEffect(() => {
    latest.current = onSubmit;
  });
  return <SubmitContext value={() => latest.current?.()}>{children}</SubmitContext>;
}
