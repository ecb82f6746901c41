import { useRef, useState } from 'react';
import type { View } from 'react-native';

import { spacing } from '@/design/tokens/scales';
import type { CheckoutPart } from '@/features/checkout/rules/checkoutFailures';

/** Scrolls the checkout to one of its sections, which is measured then: a browser doesn't tell when one moves. */
export function useHeedReveal() {
  const stack = useRef<View>(null);
  const delivery = useRef<View>(null);
  const timing = useRef<View>(null);
  const billing = useRef<View>(null);
  const [reveal, setReveal] = useState<{ at: number; turn: number }>();

  const heed = (part: CheckoutPart) => {
    if (!stack.current) return;
    const section = { delivery, timing, billing }[part].current;
    section?.measureLayout(stack.current, (_, top) =>
      setReveal((former) => ({ at: Math.max(0, top - spacing.lg), turn: (former?.turn ?? 0) + 1 })),
    );
  };

  return { reveal, heed, stack, delivery, timing, billing };
}
