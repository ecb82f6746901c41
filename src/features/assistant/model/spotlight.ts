import { useEffect, useEffectEvent } from 'react';

import { createStore, useStore } from '@/core/storage/createStore';
import type { HelperSubject } from '@/features/assistant/rules/helperFacts';

export type Spotlight = {
  subject: HelperSubject;
  /** Goes on as the screen's own button does, if it has one. */
  proceed: () => void;
};

const spotlight = createStore<Spotlight | null>(null);

/** Shows the shopping helper what the screen is about, anew for each new record; the latest screen to do so wins. */
export function useSpotlit(subject: HelperSubject | null | undefined, proceed?: () => void) {
  const goOn = useEffectEvent(() => proceed?.());

  useEffect(() => {
    if (!subject) return;
    const own = { subject, proceed: () => goOn() };
    spotlight.set(own);
    return () => {
      if (spotlight.get() === own) spotlight.set(null);
    };
  }, [subject]);
}

export const useSpotlight = () => useStore(spotlight);
