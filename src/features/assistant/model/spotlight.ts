import { useEffect, useEffectEvent, useRef } from 'react';

import { useIsFocused } from '@/core/router';
import { createStore, useStore } from '@/core/storage/createStore';
import type { HelperSubject } from '@/features/assistant/rules/helperFacts';

export type Spotlight = {
  subject: HelperSubject;
  /** The screen's main action, such as going to the checkout. It does nothing if the screen has none. */
  proceed: () => void;
};

const spotlight = createStore<Spotlight | null>(null);

/** Tells the shopping assistant what the screen is about. The subject set last counts. */
export function useSpotlit(subject: HelperSubject | null | undefined, proceed?: () => void) {
  const latestProceed = useEffectEvent(() => proceed?.());

  useEffect(() => {
    if (!subject) return;
    const own = { subject, proceed: () => latestProceed() };
    spotlight.set(own);
    return () => {
      if (spotlight.get() === own) spotlight.set(null);
    };
  }, [subject]);
}

export const useSpotlight = () => useStore(spotlight);

/**
 * Returns a function that runs `action` once the screen is focused. The cart's line of the assistant can be tapped on
 * another tab, which opens the cart first.
 */
export function useOnceFocused(action: () => void) {
  const isFocused = useIsFocused();
  const waiting = useRef(false);
  const run = useEffectEvent(action);

  useEffect(() => {
    if (!isFocused || !waiting.current) return;
    waiting.current = false;
    run();
  }, [isFocused]);

  return () => {
    waiting.current = !isFocused;
    if (isFocused) action();
  };
}
