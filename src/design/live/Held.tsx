import { createContext, memo, type ReactNode, use } from 'react';

const HeldContext = createContext(true);

/** Whether the `Held` around this component is open. */
export const useHeldOpen = () => use(HeldContext);

/** Stops re-rendering its children while it closes, so that they stay visible although their data is gone. */
export function Held({ open, children }: { open: boolean; children: ReactNode }) {
  return (
    <HeldContext value={open}>
      <Frozen open={open}>{children}</Frozen>
    </HeldContext>
  );
}

const Frozen = memo(
  ({ children }: { open: boolean; children: ReactNode }) => children,
  (_, next) => !next.open,
);
