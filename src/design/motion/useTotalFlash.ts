/*
 * Raises a flag for a while when a number grows.
 */
import { useEffect, useRef, useState } from 'react';

/** True for `ms` after the number has grown. */
export function useTotalFlash(current: number, ms: number) {
  const [flashing, setFlashing] = useState(false);
  const last = useRef(current);
  useEffect(() => {
    const grown = current > last.current;
    last.current = current;
    // A fall ends a running flash at once; further growth clears the old timer and gives the flash
    // its full time again.
    setFlashing(grown);
    if (!grown) return;
    const timer = setTimeout(() => setFlashing(false), ms);
    return () => clearTimeout(timer);
  }, [current, ms]);
  return flashing;
}
