import { useEffect, useState } from 'react';

const TYPING_PAUSE = 250;

/** The value, debounced: it follows once it has stayed the same for `pause` milliseconds. */
export function useSettled<T>(value: T, pause = TYPING_PAUSE) {
  const [settled, setSettled] = useState(() => value);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(() => value), pause);
    return () => clearTimeout(timer);
  }, [value, pause]);
  return settled;
}
