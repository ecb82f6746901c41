import { createContext, type ReactNode, use } from 'react';

const LiveContext = createContext(true);

export const LiveProvider = LiveContext.Provider;

/** Whether this part of the app may be visible. Clocks and animations pause while it isn't. */
export const useLive = () => use(LiveContext);

/** Sets `useLive` for a part of a screen, which may be scrolled out of view. */
export function InSight({ seen = false, children }: { seen?: boolean; children: ReactNode }) {
  return <LiveProvider value={useLive() && seen}>{children}</LiveProvider>;
}
