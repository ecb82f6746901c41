import { createStore, useStore } from '@/core/storage/createStore';

const launched = createStore(false);
const drawn = createStore(false);

/** Whether the intro has ended; what must not appear over it waits for that. */
export const useLaunched = () => useStore(launched);
export const markLaunched = () => launched.set(true);

/** For the page that the app opens with, as soon as there is something to see on it. */
export function markDrawn() {
  if (!drawn.get()) drawn.set(true);
}

/** Calls back once the first page has drawn, at once if it already has; call what it returns to stop waiting. */
export function whenDrawn(callback: () => void) {
  if (!drawn.get()) return drawn.watch(callback);
  callback();
  return () => undefined;
}
