import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';

import { useIsFocused } from '@/core/router';

const LONG_AWAY = 30 * 60_000;

/** Tells when `what` is looked at again after half an hour or more: its page was behind, or the app, or something else stood in its place. */
export function useOnReturn(what: string, tell: () => void) {
  const inFront = useIsFocused();
  const left = useRef(new Map<string, number>());
  const returned = useEffectEvent(tell);

  useEffect(() => {
    if (!inFront) return;
    const times = left.current;
    const leave = () => void times.set(what, Date.now());
    const come = () => {
      if (Date.now() - (times.get(what) ?? Infinity) >= LONG_AWAY) returned();
      times.delete(what);
    };
    come();
    const watch = AppState.addEventListener('change', (state) => (state === 'active' ? come() : leave()));
    return () => {
      watch.remove();
      if (!times.has(what)) leave();
    };
  }, [inFront, what]);
}
