import { useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';

import { spacing } from '@/design/tokens/scales';
import type { CheckoutPart } from '@/features/checkout/rules/checkoutFailures';

/** Scrolls the checkout to one of its sections, which is measured then: a browser doesn't tell when one moves. */
export function useHeedReveal() {
  const stack = useRef<View>(null);
  const delivery = useRef<View>(null);
  const timing = useRef<View>(null);
  const billing = useRef<View>(null);
  const [asked, setAsked] = useState<{ part: CheckoutPart }>();
  const [reveal, setReveal] = useState<{ at: number; turn: number }>();

  // Only once the failure is drawn, which takes the notice above the sections away.
  useEffect(() => {
    if (!asked || !stack.current) return;
    const section = { delivery, timing, billing }[asked.part].current;
    section?.measureLayout(stack.current, (_, top) =>
      setReveal((former) => ({ at: Math.max(0, top - spacing.lg), turn: (former?.turn ?? 0) + 1 })),
    );
  }, [asked]);

  return { reveal, heed: (part: CheckoutPart) => setAsked({ part }), stack, delivery, timing, billing };
}
