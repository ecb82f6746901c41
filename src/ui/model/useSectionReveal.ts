import { type RefObject, useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';

import { spacing } from '@/design/tokens/scales';

type Section = RefObject<View | null>;

/**
 * Scrolls a screen to one of its sections. `stack` is a ref for the view around them, and `reveal` is for the screen.
 */
export function useSectionReveal() {
  const stack = useRef<View>(null);
  const [asked, setAsked] = useState<{ section: Section }>();
  const [reveal, setReveal] = useState<{ at: number; turn: number }>();

  // In an effect, since an error that appears may move the sections.
  useEffect(() => {
    if (!stack.current) return;
    asked?.section.current?.measureLayout(stack.current, (_, top) =>
      setReveal((former) => ({ at: Math.max(0, top - spacing.lg), turn: (former?.turn ?? 0) + 1 })),
    );
  }, [asked]);

  return { reveal, stack, scrollToSection: (section: Section) => setAsked({ section }) };
}
