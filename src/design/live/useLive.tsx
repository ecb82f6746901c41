import { createContext, type ReactNode, use } from 'react';

const LiveContext = createContext(true);

export const LiveProvider = LiveContext.Provider;

/** Whether anybody can see what stands here; clocks and loops rest while nobody does. */
export const useLive = () => use(LiveContext);

/** Narrows it to a part of the screen. */
export function InSight({ seen = false, children }: { seen?: boolean; children: ReactNode }) {
  return <LiveProvider value={useLive() && seen}>{children}</LiveProvider>;
}
