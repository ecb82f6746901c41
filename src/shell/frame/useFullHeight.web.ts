import { useSyncExternalStore } from 'react';

import { isTyping } from '@/design/keyboard/isTyping';

const sizeNow = () => ({ width: innerWidth, height: innerHeight });

let size: ReturnType<typeof sizeNow> | undefined;

function fullHeight() {
  size ??= sizeNow();
  return size.height;
}

/** The window's height as it is without the on-screen keyboard. */
export const useFullHeight = () => useSyncExternalStore(watch, fullHeight);

function watch(onChange: () => void) {
  const look = () => {
    const next = sizeNow();
    // Lower but just as wide while somebody types: the keyboard has come.
    if (size && isTyping() && next.width === size.width && next.height < size.height) return;
    size = next;
    onChange();
  };
  addEventListener('resize', look);
  return () => removeEventListener('resize', look);
}
