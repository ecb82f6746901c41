import { useRef } from 'react';
import type { View } from 'react-native';

import type { CheckoutPart } from '@/features/checkout/rules/checkoutFailures';
import { useSectionReveal } from '@/ui/model/useSectionReveal';

/** Scrolls the checkout to one of its sections. */
export function useHeedReveal() {
  const { reveal, stack, bringUp } = useSectionReveal();
  const delivery = useRef<View>(null);
  const timing = useRef<View>(null);
  const billing = useRef<View>(null);
  const heed = (part: CheckoutPart) => bringUp({ delivery, timing, billing }[part]);
  return { reveal, heed, stack, delivery, timing, billing };
}
