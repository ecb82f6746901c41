import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { sessionNumber } from '@/core/session/sessionNumber';
import { createAccountStore } from '@/core/storage/accountStore';
import { useTabState } from '@/core/storage/tabState';
import { type Choices, isChoices, NO_CHOICES } from '@/features/checkout/rules/checkoutChoices';

/** In milliseconds: long enough to fetch one more thing from the cart, and gone by the next day. */
const KEPT_FOR = 30 * 60_000;

const keptChoices = createAccountStore<{ choices: Choices; until: number } | null>(null);

export const forgetChoices = () => keptChoices.set(null);

/** The customer's choices at the checkout. They are kept for a while after she leaves it, unless she has `ordered`. */
export function useChoices(ordered: boolean) {
  const [opening] = useState(() => {
    const kept = keptChoices.get();
    return kept && Date.now() < kept.until ? kept.choices : NO_CHOICES;
  });
  // In a browser, paying by card loads the app anew: the tab keeps the choices meanwhile.
  const { state: choices, setState, forget } = useTabState('checkout', opening, isChoices);
  const latest = useRef(choices);
  useEffect(() => void (latest.current = choices), [choices]);

  const [session] = useState(sessionNumber);
  const leave = useEffectEvent(() => {
    forget();
    if (ordered) forgetChoices();
    else if (session === sessionNumber())
      // Without `split`: by then, the cart may have other stores.
      keptChoices.set({ choices: { ...choices, split: null }, until: Date.now() + KEPT_FOR });
  });
  useEffect(() => () => leave(), []);

  return {
    choices,
    /** A ref, for code that waits for the server: the choices may change meanwhile. */
    latestChoices: latest,
    choose: (patch: Partial<Choices>) => setState((former) => ({ ...former, ...patch })),
  };
}
