import { useEffect, useRef } from 'react';

/** Gives a promise of the value, which is kept once the value is `known`. */
export function useAwaited<Value>(value: Value, known: boolean) {
  const waiting = useRef<((value: Value) => void)[]>([]);
  const latest = useRef({ value, known });

  useEffect(() => {
    latest.current = { value, known };
    if (known) waiting.current.splice(0).forEach((release) => release(value));
  }, [value, known]);

  return () =>
    new Promise<Value>((resolve) => {
      if (latest.current.known) resolve(latest.current.value);
      else waiting.current.push(resolve);
    });
}
