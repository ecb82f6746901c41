import { createContext, type ReactNode, use } from 'react';

const SubmitContext = createContext<(() => void) | undefined>(undefined);

/** What the return key does in a single-line field without an `onSubmit` of its own. */
export const useReturnSubmit = () => use(SubmitContext);

export function ReturnSubmits({ onSubmit, children }: { onSubmit?: () => void; children: ReactNode }) {
  return <SubmitContext value={onSubmit}>{children}</SubmitContext>;
}
