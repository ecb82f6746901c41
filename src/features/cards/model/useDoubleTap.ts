import { useEffect, useRef } from 'react';

const GAP = 260;

/** A handler for taps that tells two from one, which therefore has to wait; a tap counts only while it is `about` the same. */
export function useDoubleTap(onDouble: () => void, onSingle?: () => void, about?: string) {
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);
  const end = () => {
    clearTimeout(pending.current);
    pending.current = undefined;
  };
  useEffect(
    () => () => {
      clearTimeout(pending.current);
      pending.current = undefined;
    },
    [about],
  );

  return () => {
    if (pending.current) {
      end();
      onDouble();
      return;
    }
    pending.current = setTimeout(() => {
      end();
      onSingle?.();
    }, GAP);
  };
}
