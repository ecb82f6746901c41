import { createStore, useStore } from '@/ui/model/createStore';

const launched = createStore(false);
const drawn = createStore(false);

/** Whether the intro has ended; what must not appear over it waits for that. */
export const useLaunched = () => useStore(launched, (ended) => ended);
export const markLaunched = () => launched.set(true);

/** For the home, as soon as there is something to see on it. */
export const markDrawn = () => drawn.set(true);

/** Calls back once the home has drawn, at once if it already has; ends with what it returns. */
export function whenDrawn(callback: () => void) {
  if (drawn.get()) callback();
  else return drawn.watch(callback);
  return () => undefined;
}
