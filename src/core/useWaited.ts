import { useEffect, useState } from 'react';

/** True once whoever uses this has been drawn for so long, in milliseconds. */
export function useWaited(time: number) {
  const [waited, setWaited] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setWaited(true), time);
    return () => clearTimeout(timer);
  }, [time]);
  return waited;
}
