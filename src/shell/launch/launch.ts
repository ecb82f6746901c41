import type { ReactNode } from 'react';

import { createStore, useStore } from '@/core/storage/createStore';

const launched = createStore(false);
const drawn = createStore(false);

/** Whether the intro has ended. */
export const useLaunched = () => useStore(launched);
export const markLaunched = () => launched.set(true);

/** Renders its children once the intro has ended, such as dialogs that open by themselves. */
export const LaunchGate = ({ children }: { children: ReactNode }) => useLaunched() && children;

/** Called by the first page as soon as it shows something. */
export function markDrawn() {
  if (!drawn.get()) drawn.set(true);
}

/** Calls back when the first page shows something, or at once if it does. Returns the function that cancels it. */
export function whenDrawn(callback: () => void) {
  if (!drawn.get()) return drawn.watch(callback);
  callback();
  return () => undefined;
}
