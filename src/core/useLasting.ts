import { useEffect, useState } from 'react';

/** True once something has been so for this long, in milliseconds, and until it ends. */
export function useLasting(isSo: boolean, time: number) {
  const [lasted, setLasted] = useState(false);
  useEffect(() => {
    if (!isSo) return;
    const timer = setTimeout(() => setLasted(true), time);
    return () => {
      clearTimeout(timer);
      setLasted(false);
    };
  }, [isSo, time]);
  return isSo && lasted;
}
