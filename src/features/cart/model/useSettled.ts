import { useEffect, useRef } from 'react';

/** Gives a promise of the value as it is once `settled`. */
export function useSettled<Value>(value: Value, settled: boolean) {
  const waiting = useRef<((value: Value) => void)[]>([]);
  const latest = useRef({ value, settled });

  useEffect(() => {
    latest.current = { value, settled };
    if (settled) waiting.current.splice(0).forEach((release) => release(value));
  }, [value, settled]);

  return () =>
    new Promise<Value>((resolve) => {
      if (latest.current.settled) resolve(latest.current.value);
      else waiting.current.push(resolve);
    });
}
