import { useEffect, useState } from 'react';

/** True once `waiting` has been true for `time` milliseconds, until it ends. */
export function useTimedOut(waiting: boolean, time: number) {
  const [timedOut, setTimedOut] = useState(false);
  useEffect(() => {
    if (!waiting) return;
    const timer = setTimeout(() => setTimedOut(true), time);
    return () => {
      clearTimeout(timer);
      setTimedOut(false);
    };
  }, [waiting, time]);
  return waiting && timedOut;
}
