import { createContext, type ReactNode, use } from 'react';

const SubmitContext = createContext<(() => void) | undefined>(undefined);

/** What the return key of a single-line field does that has nothing of its own to do. */
export const useReturnSubmit = () => use(SubmitContext);

export function ReturnSubmits({ onSubmit, children }: { onSubmit?: () => void; children: ReactNode }) {
  return <SubmitContext value={onSubmit}>{children}</SubmitContext>;
}
