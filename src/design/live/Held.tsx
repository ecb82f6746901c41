import { createContext, memo, type ReactNode, use } from 'react';

const HeldContext = createContext(true);

/** False inside what is closing or closed. */
export const useHeldOpen = () => use(HeldContext);

/** Goes on showing what it last showed while it closes, though its owner has dropped the data. */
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
