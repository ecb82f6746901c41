import { useEffect, useRef, useState } from 'react';

/** Delays a step by `hold` milliseconds, so that people see an animation first. Ignores presses meanwhile. */
export function useHeldStep(step: (() => void) | undefined, hold: number, skip = false) {
  const [held, setHeld] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const begin = () => {
    if (!step || timer.current) return;
    if (skip) return step();
    setHeld(true);
    timer.current = setTimeout(() => {
      timer.current = undefined;
      setHeld(false);
      step();
    }, hold);
  };
  return { held, step: begin };
}
