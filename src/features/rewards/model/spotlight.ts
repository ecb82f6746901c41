import { useEffect, useRef, useSyncExternalStore } from 'react';

import type { HelperSubject } from '@/features/rewards/rules/helperFacts';

export type Spotlight = {
  subject: HelperSubject;
  /** Goes on as the screen's own button does, if it has one. */
  proceed: () => void;
};

let current: Spotlight | null = null;
const listeners = new Set<() => void>();

/** Shows the shopping helper what the screen is about, anew for each new record; the latest screen to do so wins. */
export function useSpotlit(subject: HelperSubject | null | undefined, proceed?: () => void) {
  const latest = useRef(proceed);
  useEffect(() => {
    latest.current = proceed;
  });

  useEffect(() => {
    if (!subject) return;
    const own = { subject, proceed: () => latest.current?.() };
    put(own);
    return () => {
      if (current === own) put(null);
    };
  }, [subject]);
}

export const useSpotlight = () => useSyncExternalStore(subscribe, () => current);

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

function put(spotlight: Spotlight | null) {
  current = spotlight;
  listeners.forEach((one) => one());
}
